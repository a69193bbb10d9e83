/*
 * Fetches the picture at HeadUrl once, on the first frame, and puts it on the child named Image.
 * An empty address, a failed fetch or an unreadable picture leaves the image as it was.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;

namespace Quillo.Game.Social;

/// <summary>Shows a friend's own picture as soon as it is there.</summary>
public sealed class FriendHeadController : Behaviour
{
    private Image _imageImage = null!;
    private Sprite? _loaded;

    /// <summary>Counts from the first frame on.</summary>
    public string HeadUrl { get; set; } = "";

    protected override void OnCreated() => _imageImage = Object.Find("Image")!.Get<Image>()!;

    protected override void OnFirstFrame()
    {
        if (HeadUrl.Length > 0)
            StartRoutine(Load());
    }

    /// <summary>
    /// The picture was read for this widget alone, so its page goes with it.
    /// </summary>
    protected override void OnDestroyed() => _loaded?.Page.Dispose();

    private IEnumerator<Wait?> Load()
    {
        var fetching = FacebookPicMgr.Fetch(HeadUrl, Manager<WebTransport>.Instance, Stage.Log);
        yield return Wait.For(fetching);
        _loaded = FacebookPicMgr.Read(nameof(FriendHeadController), fetching.Result, Stage.Log);
        if (_loaded is null)
            yield break;
        // The size is put back because a new sprite may bring its own.
        var size = _imageImage.Transform.Size;
        _imageImage.Sprite = _loaded;
        _imageImage.Transform.Size = size;
    }
}
