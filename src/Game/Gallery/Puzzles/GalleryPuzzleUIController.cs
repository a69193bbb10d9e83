using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.App.Events;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery;

/// <summary>A big picture with the pieces that the player has. The last one turns its frame to gold.</summary>
public sealed class GalleryPuzzleUIController : UIWindowController, IUpdate
{
    private const string Path = "GalleryPuzzle/GalleryPuzzleUI";
    private const string Pieces = "ROOT/__PuzzleGroupContent/GalleryPuzzleCell";
    private const string Schedule = "ROOT/RewardScheduleGroup/Reward/";
    private const string Box = Schedule + "RewardBoxGroup/";
    private const int PieceCount = PuzzlePicture.Columns * PuzzlePicture.Rows;

    private RewardConfig _config = new();
    private IReadOnlyList<CardConfig> _pieces = [];

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static void Open(RewardConfig puzzle) => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip, puzzle);

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    /// <summary>Any touch puts the tip away.</summary>
    public void Update()
    {
        if (Stage.Pointer.WasPressed && !GetItem(Box + "__ButtonReward")!.Transform.Contains(Stage.UiCamera.ToWorld(Stage.Pointer.Place)))
            GetItem(Box + "__GalleryPuzzleTipReward")!.SetActive(false);
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/__backBtn", _ => Leave(GetItem("ROOT")));
        BindEvent("ROOT/RewardScheduleGroup/__cardPackageBtn", _ => GalleryFunctionsListPanelController.Open(GalleryType.PUZZLE));
        BindEvent(Box + "__ButtonReward", _ => OnClickReward());
        for (var i = 0; i < PieceCount; i++)
        {
            var piece = i;
            GetItem<Button>($"{Pieces}{i + 1}/Reach")!.Clicked += () => OnClickInfo(piece);
        }

        Manager<EventDispatcher>.Instance.AddEventListener(GalleryModelManager.NewCardEvent, OnChanged);
        Manager<EventDispatcher>.Instance.AddEventListener(GalleryModelManager.RewardsEvent, OnChanged);
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        if (arguments is not [RewardConfig config])
            return;
        _config = config;
        _pieces = Manager<GalleryConfigManager>.Instance.GetPuzzleConfigList(config.GalleryPuzzleType);
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (config.GalleryPuzzleType, config.GalleryMapRoom);
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.RedFragments);
        GetItem<Image>("ROOT/__WholePuzzleImage")!.Sprite = config.GetPuzzleCompletedSprite();
        GetItem<Label>("ROOT/RewardScheduleGroup/Title/Text")!.Text = config.RestaurantName;
        GetItem<Label>("ROOT/RewardScheduleGroup/Line")!.Text = _pieces.Count > 0 ? _pieces[0].CardDes : "";
        Refresh();
    }

    /// <summary>Whoever has closed the picture has seen its pieces.</summary>
    protected override void OnCloseWindow(bool destroy)
    {
        Manager<EventDispatcher>.Instance.RemoveEventListener(GalleryModelManager.NewCardEvent, OnChanged);
        Manager<EventDispatcher>.Instance.RemoveEventListener(GalleryModelManager.RewardsEvent, OnChanged);
        GalleryTopUIController.RemoveLastShowType();
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (-1, -1);
        foreach (var piece in _pieces.Where(static piece => Album.ShouldShowNewFlag(piece.CardId)))
            Album.SaveHasShownNewFlag(piece.CardId);
    }

    private void OnChanged(BaseEvent raised) => Refresh();

    private void Refresh()
    {
        for (var i = 0; i < PieceCount; i++)
        {
            var cell = GetItem($"{Pieces}{i + 1}")!;
            var isOwned = i < _pieces.Count && Album.IsMyCard(_pieces[i].CardId);
            cell.Find("Gap")!.SetActive(!isOwned);
            cell.Find("Edge")!.SetActive(isOwned);
            cell.Find("StateGroup")!.SetActive(isOwned && Album.ShouldShowNewFlag(_pieces[i].CardId));
        }

        var current = Album.CurrentCards(_config);
        GetItem<ProgressBar>(Schedule + "__SliderFood")!.Value = _config.Target1 > 0 ? (float)current / _config.Target1 : 0;
        GetItem<Label>(Box + "__ScheduleTextFood")!.Text = string.Create(CultureInfo.InvariantCulture, $"{current}/{_config.Target1}");
        var box = GetItem<Animator>(Box + "__ButtonReward")!;
        if (Album.HasAvailableReward(_config, current))
            box.Play("__RewardBtn_loop");
        else if (_config.Target1 > 0 && current >= _config.Target1)
            box.Play("__RewardBtn_open");
        RefreshWholeImage();
    }

    /// <summary>The full picture is celebrated once.</summary>
    private void RefreshWholeImage()
    {
        if (_pieces.Count == 0 || _pieces.Any(static piece => !Album.IsMyCard(piece.CardId)))
            return;
        var wasSeen = Album.IsPuzzleCompletedAnimationPlayed(_config.GalleryPuzzleType);
        Album.SavePuzzleCompletedAnimation(_config.GalleryPuzzleType);
        if (Object.Get<Animator>() is { State: not "GalleryPuzzle_complete" } animator)
            animator.Play(wasSeen ? "GalleryPuzzle_fin" : "GalleryPuzzle_complete");
    }

    private void OnClickInfo(int piece)
    {
        if (piece >= _pieces.Count)
            return;
        Album.SaveHasShownNewFlag(_pieces[piece].CardId);
        Refresh();
        GalleryCardInformationController.Open(_pieces[piece], _pieces, piece);
    }

    private void OnClickReward()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_VIEW_REWARD, $"{_config.RewardId}");
        var current = Album.CurrentCards(_config);
        var tip = GetItem(Box + "__GalleryPuzzleTipReward")!;
        if (Album.HasAvailableReward(_config, current))
        {
            tip.SetActive(false);
            Album.AcceptReward(_config);
            return;
        }

        tip.SetActive(current < _config.Target1 && !tip.ActiveSelf);
        for (var place = 0; tip.Find($"rewards/Reward{place}") is { } cell; place++)
            GalleryPrize.Show(cell, _config, place);
    }
}
