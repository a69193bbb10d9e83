using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Social;

/// <summary>Fetches the pictures that people have on the social network, and keeps them while the game runs.</summary>
public sealed class FacebookPicMgr : Behaviour
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(20);

    private readonly Dictionary<string, Sprite> _pictures = [];

    public static string AddressOf(string facebookId) =>
        $"{ConfigurationController.Instance.APIServerURL}/{Uri.EscapeDataString(facebookId)}/picture?width=84&height=84&type=normal";

    /// <param name="facebookId">Whose picture.</param>
    /// <param name="callback">Gets no picture for somebody without an account, and is not called when the picture can't be had.</param>
    public void GetFacebookPic(string facebookId, Action<string, Sprite?>? callback)
    {
        if (facebookId is "" or "0")
            callback?.Invoke(facebookId, null);
        else if (_pictures.TryGetValue(facebookId, out var known))
            callback?.Invoke(facebookId, known);
        else
            StartRoutine(Load(facebookId, callback));
    }

    /// <summary>Players who have signed in are known by their own picture.</summary>
    /// <param name="head">It keeps its place and size, and its picture when there is no other.</param>
    public void ShowOwn(SceneObject head)
    {
        if (!Manager<AccountManager>.Instance.HasBindFacebook)
            return;
        GetFacebookPic(Manager<StorageManager>.Instance.GetStorage<StorageCommon>().FacebookId, (_, picture) =>
        {
            if (head.IsDying || picture is null)
                return;
            var (size, pivot) = (head.Transform.Size, head.Transform.Pivot);
            head.Get<Image>()!.Sprite = picture;
            (head.Transform.Size, head.Transform.Pivot) = (size, pivot);
        });
    }

    /// <summary>Null when there is no picture at the address. It says why in the log.</summary>
    internal static async Task<byte[]?> Fetch(string address, WebTransport web, EngineLog log)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var place) || (place.Scheme != Uri.UriSchemeHttps && place.Scheme != Uri.UriSchemeHttp))
            return null;
        try
        {
            var answer = await web.FetchAsync(new WebCall(address) { Timeout = Timeout }, CancellationToken.None).ConfigureAwait(false);
            if (answer.IsSuccess)
                return answer.Body;
            log.Error($"GetPicture() Unexpected response from server, status = {answer.Status}");
        }
        catch (WebFailureException failure)
        {
            log.Error($"GetPicture() Response null {failure.Reason}");
        }

        return null;
    }

    internal static Sprite? Read(string name, byte[]? picture, EngineLog log)
    {
        if (picture is null)
            return null;
        try
        {
            return PictureFile.Read(name, new MemoryStream(picture));
        }
        catch (InvalidDataException failure)
        {
            log.Warn(failure.Message);
            return null;
        }
    }

    private IEnumerator<Wait?> Load(string facebookId, Action<string, Sprite?>? callback)
    {
        var fetching = Fetch(AddressOf(facebookId), Manager<WebTransport>.Instance, Stage.Log);
        yield return Wait.For(fetching);
        if (Read(facebookId, fetching.Result, Stage.Log) is not { } picture)
            yield break;
        _pictures[facebookId] = picture;
        callback?.Invoke(facebookId, picture);
    }
}
