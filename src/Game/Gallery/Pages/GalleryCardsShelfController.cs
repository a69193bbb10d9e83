using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Gallery.Pages;

/// <summary>Puts cards on shelves, a few in each frame, and draws only the shelves that can be seen.</summary>
public sealed class GalleryCardsShelfController : Behaviour
{
    private const string ShelfTemplate = "UI/Gallery/GalleryShelf";
    private const int CardsOfShelf = 6;
    private const int CardsPerFrame = 12;
    private const int ShelvesOfPage = 2;
    private const float SecondsToTurn = 0.4f;
    private const float CardScale = 0.5f;

    private readonly List<GalleryCardCellController> _controllers = [];
    private readonly List<SceneObject> _shelves = [];
    private List<CardConfig> _configs = [];

    /// <summary>All cards have their places.</summary>
    public bool IsFilled => _controllers.Count == _configs.Count;

    public IReadOnlyList<GalleryCardCellController> Cells => _controllers;

    private SceneObject Content => Object.Find("Viewport/Content")!;

    private ScrollView View => Object.Get<ScrollView>()!;

    /// <param name="cardConfigs">The cards; one that comes twice shows once.</param>
    public void Init(IEnumerable<CardConfig> cardConfigs)
    {
        _configs = [.. cardConfigs.DistinctBy(static card => card.ID).OrderBy(static card => card.CardOrder)];
        Content.DestroyChildren();
        _controllers.Clear();
        _shelves.Clear();
        Continue();
    }

    /// <summary>Shows the first card that is new to the player; null when there is none.</summary>
    public GalleryCardCellController? Scroll2NewCard()
    {
        var card = _controllers.Find(static cell => cell.IsNewCard());
        if (card is not null)
            ScrollTo(card);
        return card;
    }

    public void ScrollTo(GalleryCardCellController card) =>
        CommonUtils.ScrollVertically2Cell(View, _shelves[_controllers.IndexOf(card) / CardsOfShelf]);

    /// <summary>The nearest card that the player does not have, on the same shelf if there is one.</summary>
    public GalleryCardCellController? FindMissingBeside(GalleryCardCellController card)
    {
        var place = _controllers.IndexOf(card);
        return _controllers
            .Where(static other => other.Config is { CardId: var id } && !Manager<GalleryModelManager>.Instance.IsMyCard(id))
            .OrderBy(other => Math.Abs((_controllers.IndexOf(other) / CardsOfShelf) - (place / CardsOfShelf)))
            .ThenBy(other => Math.Abs(_controllers.IndexOf(other) - place))
            .FirstOrDefault();
    }

    protected override void OnCreated()
    {
        View.Scrolled += CheckPos;
        Object.Find("Next")!.Get<Button>()!.Clicked += () => Turn(1);
        Object.Find("Back")!.Get<Button>()!.Clicked += () => Turn(-1);
    }

    /// <summary>Hidden shelves stop filling; they go on where they were.</summary>
    protected override void OnEnabled() => Continue();

    private void Continue()
    {
        StopRoutines();
        if (_controllers.Count < _configs.Count && IsRunning)
            StartRoutine(CreateCells());
    }

    private IEnumerator<Wait?> CreateCells()
    {
        while (_controllers.Count < _configs.Count)
        {
            var place = _controllers.Count;
            if (place % CardsOfShelf == 0)
                _shelves.Add(Stage.Templates.Make(ShelfTemplate, Content)!);
            var cell = GalleryCardCellController.Create(_shelves[^1].Find($"Places/Place{place % CardsOfShelf}")!);
            cell.Transform.Scale = new Vector2(CardScale);
            cell.Init(_configs[place], GalleryCardCellController.DisplayType.Gallery, _controllers, place);
            _controllers.Add(cell);
            if (_controllers.Count % CardsPerFrame != 0)
                continue;
            CheckPos();
            yield return Wait.EndOfFrame;
        }

        CheckPos();

        // The cat likes a free place.
        _shelves[^1].Find("Places/Cat")!.SetActive(_controllers.Count % CardsOfShelf != 0);
    }

    /// <summary>Shows the shelves after these, or those before.</summary>
    private void Turn(int pages)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        View.ScrollTo(View.Position + new Vector2(0, pages * ShelvesOfPage * _shelves[0].Transform.Size.Y), SecondsToTurn);
    }

    /// <summary>Shelves just outside stay drawn: hats and crowns look over the edge.</summary>
    private void CheckPos()
    {
        Stage.Layout.Run();
        var viewport = Object.Transform;
        foreach (var shelf in _shelves)
        {
            var height = shelf.Transform.Size.Y;
            var middle = viewport.ToLocal(shelf.Transform.Position).Y - viewport.Corner.Y;
            shelf.Find("Places")!.SetActive(middle > -height && middle < viewport.Size.Y + height);
        }

        Object.Find("Next")!.SetActive(View.Position.Y < View.Range.Y - 1);
        Object.Find("Back")!.SetActive(View.Position.Y > 1);
    }
}
