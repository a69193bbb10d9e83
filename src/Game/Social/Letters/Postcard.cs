using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Social;

/// <summary>The pictures that go with letters: postcards of the game, or what the web has.</summary>
internal static class Postcard
{
    private static readonly string[] Cards =
        ["card-bakery", "card-biscuit", "card-market", "card-oops", "card-opening", "card-park", "card-party", "card-pigeon"];

    /// <param name="name">The name of a postcard.</param>
    /// <param name="otherwise">Takes the place of an unknown one.</param>
    public static Sprite Find(string name, string otherwise = "card-pigeon") =>
        Stage.Current.Assets.Sprite("LetterAtlas/" + (Cards.Contains(name) ? name : otherwise), nameof(Postcard));

    /// <summary>Fetches a picture from the web. One that does not come, or is none, is not shown.</summary>
    /// <param name="address">Anything else than a web address is left alone.</param>
    /// <param name="show">Gets the picture, at once or later.</param>
    public static void Fetch(string address, Action<Sprite> show)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return;
        Manager<NetworkFileIOManager>.Instance.GetFileBytesWithUrl(address, (isThere, bytes, _) =>
        {
            if (!isThere)
                return;
            try
            {
                show(PictureFile.Read(address, new MemoryStream(bytes)));
            }
            catch (InvalidDataException failure)
            {
                Stage.Current.Log.Warn(failure.Message);
            }
        });
    }
}
