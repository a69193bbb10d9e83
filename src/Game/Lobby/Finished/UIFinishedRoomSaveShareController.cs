/*
 * Photographs the current room once its window is open, shows the picture in a frame, and lets the
 * player save or share it. Shoot fills the bitmap that both buttons need, and Encode signs a copy
 * of it for each use. The close button and the back key take the same way out, which hands on the
 * callback given to Open. The home's room info is hidden while the window is open and comes back
 * when it closes.
 */
using System.Globalization;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Sharing;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using SkiaSharp;

namespace Quillo.Game.Lobby.Finished;

/// <summary>Shows a photo of the room that was just finished, to keep or to show around.</summary>
public sealed class UIFinishedRoomSaveShareController : UIWindowController
{
    private const int JpegQuality = 90;
    private const int Sharpness = 2;

    private Action? _callBack;
    /// <summary>
    /// Null until Shoot has run, and for good if there is no current room; saving and sharing do
    /// nothing then. It is kept until the window is destroyed, because each tap encodes it anew.
    /// </summary>
    private SKBitmap? _completedTexture2D;

    private static Room? Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom();

    private static RoomLevel? Level => GlobalSystem<LevelManager>.Instance.CurrentRoomLevel;

    private Image Frame => GetItem<Image>("MidImage/RoomImage")!;

    /// <param name="closed">Runs when the player has seen enough.</param>
    public static void Open(Action closed) =>
        Manager<UIManager>.Instance.OpenHomeWindow<UIFinishedRoomSaveShareController>(UINameConst.UIFinishedRoomSaveShare, window => window._callBack = closed);

    public override bool OnBack()
    {
        BtnClose_Click();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Top/CloseButton", _ => BtnClose_Click());
        BindEvent("ButtonGroup/SaveButtonGroup", _ => BtnSave_Click());
        BindEvent("ButtonGroup/ShareButtonGroup", _ => BtnShare_Click());
        // Saving is offered only where an album service is registered, and sharing only where the
        // share model allows it.
        GetItem("ButtonGroup/SaveButtonGroup")!.SetActive(Stage.Services.Find<IPictureAlbum>() is not null);
        GetItem("ButtonGroup/ShareButtonGroup")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_shutter);

    protected override void OnOpenWindow()
    {
        UIDecorationMainController.Opened?.ShowRoomInfo(false);
        CurrencyUtils.Show(false, false, false);
        GetItem<Label>("MidImage/RoomName")!.Text = Level?.GetRoomName() ?? "";
        StartRoutine(Shoot());
        Report(GameEventType.GAME_EVENT_ROOM_COMPLETE_POP);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        base.OnCloseWindow(destroy);
        UIDecorationMainController.Opened?.ShowRoomInfo(true);
    }

    protected override void OnDestroyed()
    {
        Frame.Sprite?.Page.Dispose();
        _completedTexture2D?.Dispose();
    }

    /// <summary>
    /// The invariant culture keeps the room's number written the same way in every language.
    /// </summary>
    private static void Report(GameEventType type) =>
        QuilloBI.SendGameEvent(type, GlobalSystem<LevelManager>.Instance.CurrentInRoomId.ToString(CultureInfo.InvariantCulture));

    private IEnumerator<Wait?> Shoot()
    {
        yield return Wait.EndOfFrame;
        if (Room is not { } room)
            yield break;
        // The size is remembered and set again after the sprite, because the picture has more
        // pixels than the frame has units. A frame of 300.7 by 200 is cut to 300 by 200 and
        // photographed at 600 by 400, yet stays 300.7 by 200 on the screen.
        var size = Frame.Transform.Size;
        _completedTexture2D = RoomPhoto.Take(room, (int)size.X * Sharpness, (int)size.Y * Sharpness);
        Frame.Sprite = PictureFile.ToSprite(nameof(UIFinishedRoomSaveShareController), _completedTexture2D);
        Frame.Transform.Size = size;
    }

    private void BtnClose_Click()
    {
        Report(GameEventType.GAME_EVENT_ROOM_COMPLETE_CLOSE);
        // The callback is handed to Leave instead of being run here, so that closing decides when
        // the next step begins.
        Leave(GetItem("MidImage"), closed: _callBack);
    }

    /// <summary>Says that the picture is saved only when it is.</summary>
    private void BtnSave_Click()
    {
        // The album is looked up again at the tap, and without a photo or an album nothing is
        // reported either.
        if (_completedTexture2D is not { } photo || Stage.Services.Find<IPictureAlbum>() is not { } album)
            return;
        Report(GameEventType.GAME_EVENT_ROOM_COMPLETE_DOWNLOAD);
        try
        {
            album.Save(Level?.GetRoomName() ?? "", Encode(photo, SKEncodedImageFormat.Png));
            UIMsgBoxController.Popup(new PopupInfo
            {
                Title = UIMsgBoxController.COMMON_TITLE_MSG,
                Content = "&key.UI_POPUP_SAVE_Content",
                TxtOk = UIMsgBoxController.COMMON_BUTTON_OK,
                IsGoodNews = true,
            });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Only failures of file access end in this notice; any other exception goes on to the
            // caller.
            Stage.Log.Error($"The picture of the room can't be saved: {error.Message}");
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_picture_not_saved" });
        }
    }

    private void BtnShare_Click()
    {
        if (_completedTexture2D is not { } photo)
            return;
        Report(GameEventType.GAME_EVENT_ROOM_COMPLETE_SHARE);
        Manager<ShareModel>.Instance.ShareImg(Encode(photo, SKEncodedImageFormat.Jpeg));
    }

    private static byte[] Encode(SKBitmap photo, SKEncodedImageFormat format)
    {
        // The signature goes on a copy, so the photo in the window stays without it and can be
        // encoded again. Both the copy and the encoded data are disposed on return, which is why
        // the bytes are copied into an array. The quality matters for JPEG, while PNG loses
        // nothing.
        using var signed = RoomPhoto.Sign(photo);
        using var data = signed.Encode(format, JpegQuality);
        return data.ToArray();
    }
}
