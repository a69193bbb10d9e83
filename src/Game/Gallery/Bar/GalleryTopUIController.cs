using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Effects;
using Quillo.Game.Wallets;

namespace Quillo.Game.Gallery.Bar;

/// <summary>
/// The counters in the corner of the album's windows. All of them show the same: what the topmost window has asked for.
/// </summary>
public sealed class GalleryTopUIController : Behaviour, IUpdate
{
    public const int None = 0;
    public const int Coins = 1;
    public const int BlueFragments = 2;
    public const int RedFragments = 4;

    private const string Counters = "TopUILayout/";

    /// <summary>The player sees what broke before it flies.</summary>
    private const float SecondsToLook = 0.35f;

    private const float FlySeconds = 0.55f;
    private const float FlyingSize = 0.5f;
    private const int MostFlying = 4;

    private static readonly GalleryDebrisType[] Colours = [GalleryDebrisType.Blue, GalleryDebrisType.Red];

    private readonly Dictionary<GalleryDebrisType, int> _onTheWay = [];
    private int? _showType;

    /// <summary>What the open windows want to show, the topmost last.</summary>
    private static List<int> ShowTypes => Manager<Wishes>.Instance.Types;

    private static List<GalleryTopUIController> Instances => Manager<Wishes>.Instance.Bars;

    /// <summary>What shows when no window lies above the album.</summary>
    public static void SetFirstShowType(int mask)
    {
        if (ShowTypes.Count == 0)
            ShowTypes.Add(mask);
        else
            ShowTypes[0] = mask;
    }

    public static void SetCurrentShowType(int mask) => ShowTypes.Add(mask);

    /// <summary>A window has closed; what the album itself shows stays.</summary>
    public static void RemoveLastShowType()
    {
        if (ShowTypes.Count > 1)
            ShowTypes.RemoveAt(ShowTypes.Count - 1);
    }

    /// <summary>What counts the fragments of cards that have just come; red ones only show when there are some.</summary>
    public static int CountersFor(IEnumerable<GalleryLotteryModel> cards) =>
        cards.Any(static card => card is { Debris: > 0, CardConfig.GalleryDebrisType: GalleryDebrisType.Red })
            ? Coins | BlueFragments | RedFragments
            : Coins | BlueFragments;

    /// <summary>Keeps the counters above a window of the album: those in front, as all of them show the same.</summary>
    public static void CheckSortingOrder(SceneObject window)
    {
        if (window.Get<Canvas>() is { } canvas && Instances.LastOrDefault()?.Object.Get<Canvas>() is { } own && canvas.Order >= own.Order)
            own.Order = canvas.Order + 1;
    }

    public void SetVisible(int mask)
    {
        Find("__Coin").SetActive((mask & Coins) != 0);
        Find("__Debris").SetActive((mask & BlueFragments) != 0);
        Find("__PuzzleDebris").SetActive((mask & RedFragments) != 0);
    }

    public void Update()
    {
        if (ShowTypes.Count == 0 || ShowTypes[^1] == _showType)
            return;
        _showType = ShowTypes[^1];
        SetVisible(ShowTypes[^1]);
    }

    protected override void OnCreated()
    {
        Instances.Add(this);
        Object.Hear<CoinChangedEvent>(RefreshCoinNumChanged);
        Object.Hear<DebrisChangedEvent>(RefreshDebrisNumChanged);
    }

    /// <summary>
    /// Lets the fragments of broken cards, which the player has already, fly to their counters. These show what was there
    /// before until the fragments land.
    /// </summary>
    public void Receive(IReadOnlyList<GalleryCardCellController> cards)
    {
        foreach (var card in cards.Where(static card => card.Debris > 0))
        {
            var (type, count) = (card.Config!.GalleryDebrisType, card.Debris);
            _onTheWay[type] = _onTheWay.GetValueOrDefault(type) + count;
            card.Object.After(SecondsToLook, () => Manager<EffectManager>.Instance.FlySprite(
                Stage.Assets.Sprite(type == GalleryDebrisType.Red ? "GalleryAtlas/fragment-red" : "GalleryAtlas/fragment-blue", Name),
                card.RepeatObj.Transform.Position,
                Find(CounterOf(type)).Transform.Position,
                FlySeconds,
                Math.Min(count, MostFlying),
                () => Land(type, count),
                FlyingSize));
        }
    }

    protected override void OnFirstFrame()
    {
        Find("__Coin").Get<RollingNumber>()!.JumpTo(Manager<CoinModel>.Instance.CoinNumber);
        foreach (var type in Colours)
            Find(CounterOf(type)).Get<RollingNumber>()!.JumpTo(CountOf(type));
    }

    protected override void OnDestroyed()
    {
        Instances.Remove(this);
    }

    private SceneObject Find(string counter) => Object.Find(Counters + counter)!;

    private void RefreshCoinNumChanged(CoinChangedEvent raised)
    {
        if (!raised.DisEvent)
            return;
        if (raised.ChangedNumber > 0)
            Find("__Coin").Get<Animator>()?.Play("MainUI_Top_coin");
        Find("__Coin").Get<RollingNumber>()!.Value = raised.CurrentNumber;
    }

    private void RefreshDebrisNumChanged(DebrisChangedEvent raised)
    {
        if (Colours.Contains(raised.GalleryDebrisType))
            Find(CounterOf(raised.GalleryDebrisType)).Get<RollingNumber>()!.Value = CountOf(raised.GalleryDebrisType);
    }

    private static string CounterOf(GalleryDebrisType type) => type == GalleryDebrisType.Red ? "__PuzzleDebris" : "__Debris";

    private int CountOf(GalleryDebrisType type) => Manager<DebrisModel>.Instance.GetValue(type) - _onTheWay.GetValueOrDefault(type);

    private void Land(GalleryDebrisType type, int count)
    {
        if (IsDestroyed)
            return;
        _onTheWay[type] -= count;
        Find(CounterOf(type)).Get<RollingNumber>()!.Value = CountOf(type);
    }

    private sealed class Wishes
    {
        public List<int> Types { get; } = [];

        public List<GalleryTopUIController> Bars { get; } = [];
    }
}
