/*
 * Runs the window for one big picture. Open hands it the reward, and OnOpenWindow reads the
 * pieces, lays the owned ones that were already seen, and starts LayNewPieces, which drops the
 * others in and calls Refresh after each. Refresh draws from _laid and the album: the gaps, the
 * bar, the box, the panel through ShowWhatIsNext and the frame through RefreshWholeImage. While
 * pieces fall, _laid trails what the player owns, and IsWhole goes by _laid. Closing saves the
 * pieces as seen.
 */
using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Rewards;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sharing;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Puzzles;

/// <summary>A big picture with the pieces that the player has. The last one turns its frame to gold.</summary>
public sealed class GalleryPuzzleUIController : UIWindowController
{
    private const string Path = "GalleryPuzzle/GalleryPuzzleUI";
    /// <summary>
    /// Followed by a number from 1, while places in _pieces and _laid start at 0: piece 0 is
    /// GalleryPuzzleCell1.
    /// </summary>
    private const string Pieces = "ROOT/__PuzzleGroupContent/GalleryPuzzleCell";
    private const string Schedule = "ROOT/RewardScheduleGroup/Reward/";
    private const string Box = Schedule + "RewardBoxGroup/";
    private const int PieceCount = PuzzlePicture.Columns * PuzzlePicture.Rows;

    private const float SecondsToOpen = 0.4f;
    private const float SecondsToFall = 0.16f;

    /// <summary>The pieces that lie in the picture; new ones fall into it one by one.</summary>
    private readonly HashSet<int> _laid = [];

    private RewardConfig _config = new();
    private PrizeTip _tip = null!;
    private IReadOnlyList<CardConfig> _pieces = [];

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    /// <summary>
    /// Counts laid pieces, not owned ones, so the picture becomes whole only when the last piece
    /// has landed. With no pieces it is never whole, though 0 equals 0.
    /// </summary>
    private bool IsWhole => _pieces.Count > 0 && _laid.Count == _pieces.Count;

    public static void Open(RewardConfig puzzle) => 
        Manager<UIManager>.Instance.OpenCookingWindow<GalleryPuzzleUIController>(Path, UIWindowType.PopupTip, window => window._config = puzzle);

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/__backBtn", _ => Leave(GetItem("ROOT")));
        BindEvent("ROOT/RewardScheduleGroup/__cardPackageBtn", _ => GalleryFunctionsListPanelController.Open(GalleryType.PUZZLE));
        BindEvent(Box + "__ButtonReward", _ => OnClickReward());
        _tip = PrizeTip.Make(GetItem(Box + "__GalleryPuzzleTipReward")!, GetItem(Box + "__ButtonReward")!);
        BindEvent("ROOT/RewardScheduleGroup/__ClaimButton", _ => OnClickReward());
        BindEvent("ROOT/RewardScheduleGroup/__ShareButton", _ => Share());
        for (var i = 0; i < PieceCount; i++)
        {
            // The copy is needed because the loop has one variable i for its whole run; a handler
            // that used it would get PieceCount on a click.
            var piece = i;
            GetItem<Button>($"{Pieces}{i + 1}/Reach")!.Listen(() => OnClickInfo(piece));
        }

        Object.Hear(Refresh, GalleryModelManager.NewCardEvent, GalleryModelManager.RewardsEvent);
    }

    protected override void OnOpenWindow()
    {
        if (_config is not { } config)
            return;
        _pieces = Manager<GalleryConfigManager>.Instance.GetPuzzleConfigList(config.GalleryPuzzleType);
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (config.GalleryPuzzleType, config.GalleryMapRoom);
        // Matched by RemoveLastShowType in OnCloseWindow.
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.RedFragments);
        GetItem<Image>("ROOT/__WholePuzzleImage")!.Sprite = config.GetPuzzleCompletedSprite();
        GetItem<Label>("ROOT/RewardScheduleGroup/Title/Text")!.Text = config.RestaurantName;
        GetItem<Label>("ROOT/RewardScheduleGroup/Line")!.Text = _pieces.Count > 0 ? _pieces[0].CardDes : "";
        GetItem<Label>("ROOT/RewardScheduleGroup/Done/Hint")!.Text =
            Manager<GalleryConfigManager>.Instance.PuzzleConfigs.FirstOrDefault(puzzle => puzzle.PicActType == config.GalleryPuzzleType)?.Hint ?? "";
        // Owned pieces that are still flagged as new are left out, so that LayNewPieces finds them
        // and lets them fall.
        _laid.UnionWith(Enumerable.Range(0, _pieces.Count).Where(piece => IsMine(piece) && !Album.ShouldShowNewFlag(_pieces[piece].CardId)));
        Refresh();
        StartRoutine(LayNewPieces());
    }

    /// <summary>A pack or the fragments for a card may have brought more pieces.</summary>
    protected override void OnReloadWindow() => StartRoutine(LayNewPieces());

    /// <summary>Whoever has closed the picture has seen its pieces.</summary>
    protected override void OnCloseWindow(bool destroy)
    {
        GalleryTopUIController.RemoveLastShowType();
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (-1, -1);
        // Takes the flags that no click has taken yet; otherwise these pieces would fall again at
        // the next opening.
        foreach (var piece in _pieces.Where(static piece => Album.ShouldShowNewFlag(piece.CardId)))
            Album.SaveHasShownNewFlag(piece.CardId);
    }

    private void Refresh()
    {
        for (var i = 0; i < PieceCount; i++)
        {
            var cell = GetItem($"{Pieces}{i + 1}")!;
            var isLaid = _laid.Contains(i);
            cell.Find("Gap")!.SetActive(!isLaid);
            cell.Find("Edge")!.SetActive(isLaid);
            // _laid only holds places below the number of pieces, so testing it first keeps
            // _pieces[i] in range when there are fewer pieces than cells.
            cell.Find("StateGroup")!.SetActive(isLaid && Album.ShouldShowNewFlag(_pieces[i].CardId));
        }

        var current = Album.CurrentCards(_config);
        GetItem<ProgressBar>(Schedule + "__SliderFood")!.Value = _config.Target1 > 0 ? (float)current / _config.Target1 : 0;
        GetItem<Label>(Box + "__ScheduleTextFood")!.Text = string.Create(CultureInfo.InvariantCulture, $"{current}/{_config.Target1}");
        var box = GetItem<Animator>(Box + "__ButtonReward")!;
        var hasPrize = Album.HasAvailableReward(_config, current);
        if (hasPrize)
            box.Play("__RewardBtn_loop");
        else if (IsWhole)
            box.Play("__RewardBtn_open");
        ShowWhatIsNext(hasPrize, isDone: IsWhole && !hasPrize);
        RefreshWholeImage();
    }

    /// <summary>More pieces, the prize, or something to look for in the full picture.</summary>
    private void ShowWhatIsNext(bool hasPrize, bool isDone)
    {
        const string panel = "ROOT/RewardScheduleGroup/";
        // Three cases come out: a prize shows the claim button, a done picture shows the Done
        // panel and perhaps the share button, and otherwise the shop button stays. hasPrize and
        // isDone are never both true, as Refresh builds isDone from !hasPrize.
        GetItem(panel + "Line")!.SetActive(!isDone);
        GetItem(panel + "Done")!.SetActive(isDone);
        GetItem(Schedule + "__SliderFood")!.SetActive(!isDone);
        GetItem(Box + "__ScheduleTextFood")!.SetActive(!isDone);
        GetItem(panel + "__cardPackageBtn")!.SetActive(!hasPrize && !isDone);
        GetItem(panel + "__ClaimButton")!.SetActive(hasPrize);
        GetItem(panel + "__ShareButton")!.SetActive(isDone && Manager<ShareModel>.Instance.CanShare);
    }

    private bool IsMine(int piece) => Album.IsMyCard(_pieces[piece].CardId);

    private IEnumerator<Wait?> LayNewPieces()
    {
        // Gives the window time to open before pieces start to fall.
        yield return Wait.Seconds(SecondsToOpen);
        for (var piece = 0; piece < _pieces.Count; piece++)
        {
            // Pieces already laid are passed over, so a run started by OnReloadWindow drops only
            // what is not yet in the picture.
            if (!IsMine(piece) || _laid.Contains(piece))
                continue;
            var falling = GetItem($"{Pieces}{piece + 1}/Falling")!;
            falling.SetActive(true);
            var image = falling.Find("Image")!.Get<Image>()!;
            image.Sprite = PuzzlePicture.Cut(_config.GetPuzzleCompletedSprite()!, piece);
            image.UseNativeSize();
            falling.Get<Animator>()!.Play("fall");
            yield return Wait.Seconds(SecondsToFall);
            // Laid only after the fall, so the gap stays open under the falling piece until
            // Refresh closes it.
            _laid.Add(piece);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_combomaster_pop);
            Refresh();
        }
    }

    /// <summary>The full picture is celebrated once.</summary>
    private void RefreshWholeImage()
    {
        if (!IsWhole)
            return;
        // Read before it is saved, or the celebration would always count as seen.
        var wasSeen = Album.IsPuzzleCompletedAnimationPlayed(_config.GalleryPuzzleType);
        Album.SavePuzzleCompletedAnimation(_config.GalleryPuzzleType);
        // Refresh may come here many times. By the second time the picture counts as seen, so
        // without the test of State the final look would cut off a celebration that is running.
        if (Object.Get<Animator>() is { State: not "GalleryPuzzle_complete" } animator)
            animator.Play(wasSeen ? "GalleryPuzzle_fin" : "GalleryPuzzle_complete");
    }

    private void OnClickInfo(int piece)
    {
        // A cell beyond the last piece has nothing to show.
        if (piece >= _pieces.Count)
            return;
        Album.SaveHasShownNewFlag(_pieces[piece].CardId);
        Refresh();
        GalleryCardInformationController.Open(_pieces[piece], _pieces, piece, GetItem($"{Pieces}{piece + 1}")!.Transform.Position);
    }

    private void Share()
    {
        // The first piece exists here: the share button shows only for a whole picture, and that
        // needs at least one piece.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SHARE_CARD, $"{_pieces[0].CardId}", "album");
        Manager<ShareModel>.Instance.SharePuzzle(Texts.Get(_config.RestaurantName), _config.GetPuzzleCompletedSprite());
    }

    private void OnClickReward()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_VIEW_REWARD, $"{_config.RewardId}");
        // Asked anew at the click, since the box leads here with or without a prize, as does the
        // claim button.
        if (!Album.HasAvailableReward(_config, Album.CurrentCards(_config)))
        {
            _tip.Toggle(_config);
            return;
        }

        _tip.Hide();
        Album.AcceptReward(_config);
    }
}
