using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.Gallery.Cards;

/// <summary>A card as the player sees it. One that is not in the album shows as a shadow of itself.</summary>
public sealed class GalleryCardCellController : Behaviour
{
    private const string Card = "GalleryCardCell/";
    private const int MostStars = 5;

    private DisplayType _displayType;
    private IReadOnlyList<GalleryCardCellController>? _controllers;
    private int _indexAtControllers = -1;

    public enum DisplayType
    {
        /// <summary>On a shelf, where a tap shows it large.</summary>
        Gallery = 0,

        /// <summary>Large in a window.</summary>
        Info = 1,

        /// <summary>Fresh from a pack.</summary>
        Lottery = 2,
    }

    public CardConfig? Config { get; private set; }

    /// <summary>Into how many fragments a fresh card broke; 0 for a new one.</summary>
    public int Debris { get; private set; }

    /// <summary>The mark of a card that broke into fragments.</summary>
    public SceneObject RepeatObj => Find("__Flag/__RepeatState");

    /// <summary>The mark of a card that the player has not looked at.</summary>
    public SceneObject NewCardFlag => Find("__Flag/__NewState2");

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static GalleryCardCellController Create(SceneObject parent) =>
        parent.Stage.Templates.Make(GalleryCardCellView.AssetPath4Behaviour, parent)!.Add<GalleryCardCellController>();

    /// <param name="cardConfig">The card.</param>
    /// <param name="displayType">Where it shows.</param>
    /// <param name="controllers">The cards beside it, through which the player can turn.</param>
    /// <param name="index">Its place among them.</param>
    public void Init(CardConfig cardConfig, DisplayType displayType, IReadOnlyList<GalleryCardCellController>? controllers = null, int index = -1)
    {
        (Config, _displayType, _controllers, _indexAtControllers) = (cardConfig, displayType, controllers, index);
        Find("__TextName").Get<Label>()!.Text = cardConfig.CardName;
        Object.Get<Button>()!.Enabled = displayType == DisplayType.Gallery;
        Object.Get<TouchArea>()!.Enabled = displayType == DisplayType.Gallery;
        Find("__Flag/__NewState").SetActive(false);
        RepeatObj.SetActive(false);
        Refresh();
    }

    /// <summary>Shows a card that the player has just got.</summary>
    public void InitAtLottery(GalleryLotteryModel model)
    {
        Init(model.CardConfig, DisplayType.Lottery);
        Debris = model.Debris;
        Show("__Flag/__RepeatState", model.CardConfig.GalleryDebrisType == GalleryDebrisType.Red ? "mark-twice-red" : "mark-twice");
        RepeatObj.SetActive(false);
        RepeatObj.GetInTree<Label>()!.Text = $"+{model.CardConfig.CardChipReward}";
        Find("__Flag/__NewState").SetActive(!model.HaveBeenOwned);
    }

    /// <summary>A second card of its kind shivers and breaks.</summary>
    public void PlayDebrisAnimation()
    {
        if (Debris < 1)
            return;
        RepeatObj.SetActive(true);
        RepeatObj.Get<Animator>()!.Play("GalleryCardCellRepeat_appear");
        Object.Find("GalleryCardCell")!.Get<Animator>()!.Play("shiver");
    }

    public bool IsNewCard() => NewCardFlag.ActiveSelf;

    /// <summary>Looks at the card closely.</summary>
    public void OnClickInfo()
    {
        if (Config is null)
            return;
        MarkSeen();
        GalleryCardInformationController.Open(Config, _controllers?.Select(static cell => cell.Config!).ToList(), _indexAtControllers, Transform.Position);
    }

    protected override void OnCreated()
    {
        Object.Get<Button>()!.Listen(OnClickInfo);
        Object.Hear(OnGotNewCard, GalleryModelManager.NewCardEvent);
    }

    /// <summary>Whoever has closed a page has seen what was on it. The mark itself is gone by then: only the save knows.</summary>
    protected override void OnDestroyed() => MarkSeen();

    private void MarkSeen()
    {
        if (Config is not { CardId: var card } || _displayType != DisplayType.Gallery || !Album.ShouldShowNewFlag(card))
            return;
        NewCardFlag.SetActive(false);
        Album.SaveHasShownNewFlag(card);
    }

    /// <summary>Windows that show a card large let it turn over in their own time.</summary>
    private void OnGotNewCard(BaseEvent raised)
    {
        if (_displayType == DisplayType.Gallery && Config is not null && raised is GalleryGetNewCardEvent<CardConfig> { CardConfig: var card } && card.CardId == Config.CardId)
            Refresh();
    }

    private void Refresh()
    {
        var card = Config!;
        var isOwned = Album.IsMyCard(card.CardId);
        NewCardFlag.SetActive(_displayType == DisplayType.Gallery && Album.ShouldShowNewFlag(card.CardId));
        Show("Frame", isOwned ? $"card-frame-{card.CardStar}" : "card-unknown");
        Show("Ground", isOwned ? card.CardGround : null);
        Show("Shine", isOwned && card.CardStar > 3 ? $"card-shine-{card.CardStar}" : null);
        Show("Top", isOwned ? $"card-top-{card.CardStar}" : null);
        ShowPicture("Shade", isOwned ? null : card.GetNormalSprite());
        ShowPicture("__Image", isOwned || card.GalleryType != GalleryType.ACHIEVEMENT ? card.GetSprite() : null);
        Find("__TextName").Get<Label>()!.Color = isOwned ? Palette.Plum : new Color(0x6A, 0x4A, 0x78);
        ShowGoal(isOwned ? null : card);
        for (var star = 1; star <= MostStars; star++)
        {
            Find($"__Stars/Star{star}").SetActive(star <= card.CardStar);
            Show($"__Stars/Star{star}/Image", isOwned ? "card-star" : "card-star-off");
        }
    }

    /// <summary>On the shelf, awards tell how far the player is with them.</summary>
    private void ShowGoal(CardConfig? missing)
    {
        var goal = Find("Goal");
        goal.SetActive(_displayType == DisplayType.Gallery && missing is { GalleryType: GalleryType.ACHIEVEMENT });
        if (!goal.ActiveSelf)
            return;
        var (progress, needed) = Stage.Services.Find<IAwardProgress>()?.GetProgress(missing!) ?? default;
        goal.Get<ProgressBar>()!.JumpTo(needed > 0 ? (float)progress / needed : 0);
        Find("Goal/Text").Get<Label>()!.Text = $"{progress}/{needed}";
    }

    private SceneObject Find(string path) => Object.Find(Card + path)!;

    private void Show(string path, string? sprite) =>
        ShowPicture(path, sprite is null ? null : Stage.Assets.Sprite("GalleryAtlas/" + sprite, nameof(GalleryCardCellController)));

    private void ShowPicture(string path, Sprite? sprite)
    {
        var picture = Find(path);
        picture.SetActive(sprite is not null);
        if (sprite is null)
            return;
        var image = picture.Get<Image>()!;
        image.Sprite = sprite;
        image.UseNativeSize();
    }
}
