/*
 * Builds the scrolling map of the trail and leads the player to the next step. Opening it
 * refreshes the world model, fits the layers to the window, places dots, flag and eggs, and opens
 * the fixed buttons on top. The routine ShowWhatIsNext then places the chick, lets a clip play,
 * and ends with the closing notice, the window for a finished trail, or a hop to the next dot.
 * RecommendLevel must be set before the window opens, as it is read there.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>
/// The land of the trail, which is dragged sideways: a dot for each level, an egg behind each stretch, and the chick where
/// the player is.
/// </summary>
public sealed class NoDieChallengeWorldController : UIWindowController
{
    private const string Land = "MapLevel/Viewport/Content/Fg/RenderNode";
    private const float LandHeight = 750;
    private const float GlideSeconds = 0.4f;
    private const float HopSeconds = 0.45f;
    private const float HopHeight = 0.8f;

    /// <summary>
    /// From back to front. MapLevel has to stay last: MoveLayers leaves out the last one, which the
    /// player drags, and moves the others after it.
    /// </summary>
    private static readonly string[] Layers = ["MapBg", "MapMg", "MapLevel"];
    /// <summary>
    /// Offsets from a dot: the flag's is local to the dot's node, the chick's is turned into a
    /// world place by ToWorld.
    /// </summary>
    private static readonly Vector2 FlagPlace = new(-24, 14);
    private static readonly Vector2 ChickPlace = new(4, 16);

    private ScrollView _front = null!;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>The player wants to play on at once.</summary>
    public bool RecommendLevel { get; set; }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        Object.Add<ClipAfterBreak>();
        _front = GetItem<ScrollView>("MapLevel")!;
        _front.Scrolled += MoveLayers;
    }

    protected override void OnEnabled() => Stage.Screen.Resized += FillWindow;

    protected override void OnDisabled() => Stage.Screen.Resized -= FillWindow;

    protected override void OnOpenWindow()
    {
        // Comes first, since the dots take their states and the flag its place from the model.
        Trail.WorldModel.Refresh();
        FillWindow();
        ShowLevels();
        ShowEggs();
        Manager<UIManager>.Instance.OpenCookingWindow(NoDieChallengeMainUIController.Path, UIWindowType.Fixed);
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.bgm_easter_activity);
        StartRoutine(ShowWhatIsNext(recommendLevel: RecommendLevel));
    }

    protected override void OnCloseWindow(bool destroy) => Manager<UIManager>.Instance.CloseWindow(NoDieChallengeMainUIController.Path, destroy);

    /// <summary>After a level, there may be a clip of the street, as at home.</summary>
    private static void ShowClip()
    {
        var client = Manager<ClientMgr>.Instance;
        var ads = Manager<AdLogicManager>.Instance;
        var (isBack, isBackFromUpgrade) = (client.IsFinishLevelJustNow, client.IsBackFromUpgrade);
        var (isWon, isPaidByVideo) = (client.IsLastLevelSuccess, client.IsDoubleCoin);
        var isDueAfterLoss = isBack && ads.ReturnChooseSceneState;
        // The mark is used up here, so one loss brings up one clip at most.
        if (isDueAfterLoss)
            ads.ReturnChooseSceneState = false;
        // The ad manager is asked only after a win that was not paid by video; otherwise the check
        // stops before the call.
        var isDueAfterWin = isWon && !isPaidByVideo
            && ads.ShouldShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene, withBI: true);
        if (isDueAfterLoss || isBackFromUpgrade || isDueAfterWin)
            ads.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene);
    }

    /// <summary>The land is as high as the window, whatever its shape, and grows until it is as wide, too.</summary>
    private void FillWindow()
    {
        Stage.Layout.Run();
        var window = Object.Transform.Size;
        var narrowest = GetItem("MapBg/Content")!.Transform.Size.X;
        // The larger scale covers both sides. A window of 1600 by 900 over a land 1200 wide gives
        // 900 / 750 = 1.2 and 1600 / 1200 = 1.33; 1.33 wins, and the layer becomes 1200 by 750,
        // drawn 1600 by 1000.
        var scale = MathF.Max(window.Y / LandHeight, window.X / narrowest);
        foreach (var name in Layers)
        {
            var layer = GetItem(name)!.Transform;
            layer.Size = new Vector2(window.X / scale, LandHeight);
            layer.Scale = new Vector2(scale);
        }

        // New sizes change how far the layers can scroll, so the back ones are placed again.
        MoveLayers();
    }

    /// <summary>What is further away moves less.</summary>
    private void MoveLayers()
    {
        // Range must fit the present sizes before it is used.
        Stage.Layout.Run();
        foreach (var name in Layers[..^1])
        {
            var layer = GetItem<ScrollView>(name)!;
            // The same share of a shorter way: with the front halfway and a range of 400, this
            // layer stands at 200. It does not move up or down.
            layer.Position = layer.Range * new Vector2(_front.NormalizedPosition.X, 0);
        }
    }

    private void ShowLevels()
    {
        foreach (var level in Trail.WorldModel.LevelModels.Values)
        {
            // A level without a node on the map is logged and left out, and the rest are still
            // shown.
            if (FindObj($"{Land}/Dot{level.LevelId}") is not { } node)
            {
                Stage.Log.Error($"### InitActivityMap Error: ###{level.LevelId}");
                continue;
            }

            MakeWidget("NoDieChallengeDot", node)?.Add<NoDieChallengeLevelController>().Bind(level);
            // The flag hangs on the same node as the dot, where the current stretch begins.
            if (level.LevelId == Trail.WorldModel.FlagDotIndex && MakeWidget("NoDieChallengeFlag", node) is { } flag)
                flag.Transform.LocalPosition = FlagPlace;
        }
    }

    private void ShowEggs()
    {
        foreach (var egg in Trail.WorldModel.EggModels)
        {
            if (FindObj($"{Land}/Award{egg.Index}") is { } node)
                node.Add<NoDieChallengeEggController>().Bind(egg);
            else
                Stage.Log.Error($"### InitEgg Error: ###{egg.Index}");
        }
    }

    private SceneObject? MakeWidget(string name, SceneObject node) => Stage.Templates.Make("UI/Cooking/NoDieChallenge/" + name, node);

    private IEnumerator<Wait?> ShowWhatIsNext(bool recommendLevel)
    {
        // Taken once, so that the chick, the window and the hop agree on the level through the
        // waits below.
        var next = Trail.GetRecommendLevelId();
        PlaceChick(next);
        ShowClip();
        yield return Wait.EndOfFrame;

        // What opens now would cover the clip.
        yield return Wait.Until(static () => !Manager<AdLogicManager>.Instance.IsPlaying);
        // Asked after the clip, during which the trail may have closed.
        if (!Trail.IsActivityOpened)
        {
            NoDieChallengeStartUIController.TellThatEventEnded();
        }
        else if (Trail.GetChallengeLevelModel(next) is not { } level)
        {
            // No level has this number, so the trail is walked to its end, and the map goes to its
            // far side.
            _front.ScrollTo(_front.Range);
            Trail.OpenWindow("NoDieChallengeOver");
        }
        else
        {
            if (FindObj($"{Land}/Dot{next}") is { } dot)
            {
                _front.ScrollTo(dot, GlideSeconds);
                yield return Wait.Seconds(GlideSeconds);
                // The start window waits until the hop is over. A level without a node skips
                // scroll and hop but can still be opened.
                yield return Wait.For(StartRoutine(Hop(dot)));
            }

            if (recommendLevel)
                NoDieChallengeStartUIController.Open(level);
        }
    }

    /// <summary>After a win it stands on that level still, and hops on from there. At the end of the trail it stays.</summary>
    private void PlaceChick(int next)
    {
        // If level 5 is next after a win, the chick starts on dot 4 and Hop takes it to 5. Without
        // a win it starts on 5.
        var hasWon = Trail.IsActivityOpened && Manager<ClientMgr>.Instance.LastLevelSuccess;
        // Tries the dot just won, then the next one, then the last one passed. If none is on the
        // map, the chick is hidden.
        var dot = (hasWon ? FindObj($"{Land}/Dot{next - 1}") : null)
            ?? FindObj($"{Land}/Dot{next}")
            ?? FindObj($"{Land}/Dot{Trail.GetMaxLevelId()}");
        var chick = GetItem(Land + "/Chick")!;
        chick.SetActive(dot is not null);
        if (dot is not null)
            chick.Transform.Position = dot.Transform.ToWorld(ChickPlace);
    }

    private IEnumerator<Wait?> Hop(SceneObject dot)
    {
        var chick = GetItem(Land + "/Chick")!;
        var goal = dot.Transform.ToWorld(ChickPlace);
        // The chick is there already, less than one unit away, so it neither jumps nor lands.
        if (Vector2.DistanceSquared(chick.Transform.Position, goal) < 1)
            yield break;
        chick.Transform.MoveInArcTo(goal, HopHeight, HopSeconds);
        // As long as the arc takes, so that the landing plays on arrival.
        yield return Wait.Seconds(HopSeconds);
        chick.Get<Animator>()!.Play("land");
    }
}
