/*
 * Shows a picture with its title and lets the player save the picture, copy the words, or do both
 * with one button. Open hands over the thing to share before OnOpenWindow fills the window from
 * it, and OnDestroyed releases the picture's page. Each action that succeeds ends in Say and Tick,
 * which put up a message and mark its button.
 */
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game;
using Quillo.Game.Sharing;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.Sharing;

/// <summary>Shows what is to be shared, and lets the player take its picture, its words or both.</summary>
public sealed class ShareController : UIWindow
{
    private const string Path = "Common/Share";
    private const float PoppedTick = 0.4f;
    private const float TickSeconds = 0.25f;

    private SharedThing? _thing;
    private Sprite? _picture;
    /// <summary>
    /// Set by the first save that works, so the save and send buttons together store the picture
    /// only once per window.
    /// </summary>
    private bool _isSaved;

    private SceneObject Buttons => FindObj("Buttons")!;

    public static void Open(SharedThing thing) =>
        Manager<UIManager>.Instance.OpenCookingWindow<ShareController>(Path, UIWindowType.PopupTip, window => window._thing = thing);

    public override bool OnBack()
    {
        Leave(FindObj("Photo"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Buttons/SendButton", _ => Send());
        BindEvent("Buttons/CopyButton", _ => Copy());
        BindEvent("Buttons/SaveButton", _ => Save());
        BindEvent("Buttons/LaterButton", _ => OnBack());
    }

    protected override void OnOpenWindow()
    {
        if (_thing is not { } thing)
            return;
        FindObj("Photo/Title")!.Get<Label>()!.Text = thing.Title;
        var image = FindObj("Photo/Room/Picture")!.Get<Image>()!;
        _picture = PictureFile.Read(nameof(ShareController), new MemoryStream(thing.Picture));
        var room = FindObj("Photo/Room")!.Transform.Size;
        image.Sprite = _picture;
        // The smaller ratio makes the whole picture fit without distortion: 800 by 600 in a room
        // of 400 by 400 gives the smaller of 0.5 and 0.67, so 400 by 300.
        image.Transform.Size = _picture.Size * Math.Min(room.X / _picture.Size.X, room.Y / _picture.Size.Y);
    }

    /// <summary>The player was elsewhere, as when a phone's sheet closes.</summary>
    protected override void OnDestroyed()
    {
        _picture?.Page.Dispose();
        var stage = Stage;
        // A stage that is already paused is left alone, since the Pause(false) below would end a
        // pause that began elsewhere.
        if (stage.IsShuttingDown || stage.IsPaused)
            return;
        stage.Posts.Post(() =>
        {
            stage.Pause(true);
            stage.Pause(false);
        });
    }

    private void Send()
    {
        // When saving fails, its error message stays and nothing is copied. Otherwise Save and
        // Copy each tick their own button and set a message, which the one for sending then
        // replaces.
        if (!Save())
            return;
        Copy();
        Say("&key.UI_share_sent");
        Tick("SendButton");
    }

    private void Copy()
    {
        SystemClipboard.Text = _thing?.Text ?? "";
        Say("&key.UI_share_copied");
        Tick("CopyButton");
    }

    private bool Save()
    {
        if (_thing is null)
            return false;
        try
        {
            // Pressing again writes no second file, but still shows the message and the tick.
            if (!_isSaved)
                Stage.Services.Find<IPictureAlbum>()!.Save("Quillo", _thing.Picture);
            _isSaved = true;
            Say("&key.UI_share_saved");
            Tick("SaveButton");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Stage.Log.Error($"The picture can't be saved: {error.Message}");
            Say("&key.UI_picture_not_saved");
        }

        // Still false after a failed write, which stops Send and leaves the player free to try
        // again.
        return _isSaved;
    }

    private void Say(string text)
    {
        var said = FindObj("Said")!;
        said.SetActive(true);
        said.Find("Text")!.Get<Label>()!.Text = text;
    }

    private void Tick(string button)
    {
        var tick = Buttons.Find(button + "/Tick")!;
        tick.SetActive(true);

        // Whoever does it once more sees that it has worked again.
        tick.Transform.Squeeze = PoppedTick;
        tick.Transform.SqueezeTo(1, TickSeconds, Ease.OutBack);
        // Once something has worked, the button for later reads as done, though it still just
        // closes the window.
        Buttons.Find("LaterButton/Text")!.Get<Label>()!.Text = "&key.UI_share_done";
        FindObj("Cat")!.SetActive(false);
        FindObj("HappyCat")!.SetActive(true);
    }
}
