using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Assets.Pictures;

namespace Quillo.Game.Social.Letters;

/// <summary>The pictures that go with letters: postcards of the game, or what the web has.</summary>
internal static class Postcard
{
    private static readonly string[] Cards =
        ["card-bakery", "card-biscuit", "card-market", "card-oops", "card-opening", "card-park", "card-party", "card-pigeon"];

    /// <param name="name">The name of a postcard.</param>
    /// <param name="otherwise">Takes the place of an unknown one.</param>
    public static Sprite Find(string name, string otherwise = "card-pigeon") =>
        Stage.Current.Assets.Sprite("LetterAtlas/" + (Cards.Contains(name) ? name : otherwise), nameof(Postcard));

    /// <summary>Puts a picture into a letter. What the web has takes the postcard's place as soon as it is there.</summary>
    /// <param name="letter">A letter from the street.</param>
    /// <param name="picture">The name of a postcard, or a web address.</param>
    /// <param name="otherwise">The postcard for anything else.</param>
    public static void Show(SceneObject letter, string picture, string otherwise = "card-pigeon")
    {
        letter.Find("Sheet/Photo/Card")!.Get<Image>()!.Sprite = Find(picture, otherwise);
        Fetch(picture, fetched =>
        {
            if (letter.IsDying)
            {
                fetched.Page.Dispose();
                return;
            }

            var place = letter.Find("Sheet/Photo/Picture")!;
            place.GetOrAdd<FetchedPicture>().Take(fetched);
            var room = place.Transform.Size;
            place.Get<Image>()!.Sprite = fetched;
            place.Transform.Size = fetched.Size * Math.Min(room.X / fetched.Size.X, room.Y / fetched.Size.Y);
            place.SetActive(true);
            letter.Find("Sheet/Photo/Card")!.SetActive(false);
        });
    }

    /// <summary>One that does not come, or is none, is not shown.</summary>
    private static void Fetch(string address, Action<Sprite> show)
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
