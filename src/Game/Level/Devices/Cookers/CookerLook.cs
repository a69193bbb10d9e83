using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>What is seen of a cooker: its food in each phase, and the ring that tells how far it is.</summary>
internal sealed class CookerLook
{
    /// <summary>The part of the time until a food burns from which on the ring warns.</summary>
    private const float HurryFrom = 0.75f;

    private readonly LevelCollection _context;
    private readonly CookRegionConfig _cooker;
    private readonly SceneObject _root;
    private readonly SceneObject? _idle;
    private readonly SceneObject? _work;
    private readonly SceneObject? _burnt;
    private readonly SceneObject? _turnOver;
    private readonly SceneObject? _progress;
    private readonly SceneObject? _mask;
    private readonly SceneObject? _maskLook;
    private readonly SceneObject?[] _phases = new SceneObject?[GameCommonConst.C_MaxPhase + 1];
    private readonly List<(ClipHost Motion, float Speed)> _held = [];
    private readonly CookerBar? _green;
    private readonly CookerBar? _yellow;
    private readonly CookerBar? _red;
    private int _shownPhase = CookWork.Idle;

    /// <param name="context">The level.</param>
    /// <param name="cooker">The cooker's row.</param>
    /// <param name="root">The node that shows its upgrade level.</param>
    /// <param name="mask">What lies in front of the food, if anything.</param>
    /// <param name="level">The upgrade level.</param>
    public CookerLook(LevelCollection context, CookRegionConfig cooker, SceneObject root, SceneObject? mask, int level)
    {
        _context = context;
        _cooker = cooker;
        _root = root;
        _idle = root.Find("Idle");
        _work = root.Find("Work");
        _burnt = root.Find("Overcooked");
        _turnOver = root.Find("TurnOver");
        _progress = root.Find("CookProgress");
        _mask = mask;
        _mask?.SetActive(false);
        _maskLook = _mask?.ShowLook(context, level);
        for (var i = 0; i < _phases.Length; i++)
            _phases[i] = _work?.Find($"Phase{i}");
        if (cooker.AnimSpeedRatio.Count > level && _phases[0]?.Get<Animator>() is { } animator)
            animator.Speed = cooker.AnimSpeedRatio[level];

        _progress?.SetActive(cooker.ProgressBarStyle == 1);
        if (_progress is null || cooker.ProgressBarStyle != 1)
            return;
        _green = Bar("GreenBar");
        _yellow = Bar("YellowBar");
        _red = Bar("RedBar");
        _red.Hide();
    }

    /// <summary>The food as it is put in.</summary>
    public SceneObject? RawFood => _phases[0]?.Find("food");

    /// <summary>The food as it lies there now, of which a copy falls into the bin.</summary>
    public SceneObject? PresentFood =>
        (_burnt is { ActiveSelf: false } && _shownPhase != CookWork.Idle ? _phases[_shownPhase]?.Find("food") : null) ?? _burnt?.Find("food");

    /// <summary>The cup that a bottle fills in the first phase.</summary>
    public Animator? FindCup(int foodLevel) =>
        (_phases[0]?.Find($"food/Level{foodLevel}/water") ?? _phases[0]?.Find("water"))?.Get<Animator>();

    /// <summary>Dresses everything in the food that is to be cooked.</summary>
    public void WearFood(FoodConfig food)
    {
        Dress(_idle?.Find("food"), food);
        Dress(_burnt?.Find("food"), food);
        foreach (var phase in _phases)
        {
            Dress(phase?.Find("food"), food);
            Dress(phase?.Find("foodmask"), food);
            if (_cooker.IsCombinedFoodCook)
                continue;
            for (var i = 0; i < _cooker.FoodUnlock.Count; i++)
            {
                if (phase?.Find($"food{i + 1}") is { } picture)
                    GameHelper.RefreshByUpgradeLevel(picture, FoodHelper.GetFoodLevel(_context, _cooker.FoodUnlock[i]), true);
            }
        }

        Dress(_maskLook?.Find("foodmask"), food);
    }

    /// <summary>The mask shows only once the level runs.</summary>
    public void ShowMask() => _mask?.SetActive(true);

    public void Show(CookWork work)
    {
        var isIdle = work.Phase == CookWork.Idle;
        _idle?.SetActive(isIdle);
        _work?.SetActive(!isIdle);
        _burnt?.SetActive(false);
        for (var i = 0; i < _phases.Length; i++)
            _phases[i]?.SetActive(i == work.Phase);
        if (work.Phase != _shownPhase)
            BeginPhase(work);
        _turnOver?.SetActive(work.AwaitsTurn);
        _progress?.SetActive(!isIdle && ShowProgress(work));
    }

    public void ShowBurnt()
    {
        _idle?.SetActive(false);
        _work?.SetActive(false);
        _turnOver?.SetActive(false);
        _progress?.SetActive(false);
        _burnt?.SetActive(true);
    }

    /// <summary>Holds everything that moves, or lets it go on at its pace.</summary>
    public void Hold(bool isHeld)
    {
        if (isHeld == _held.Count > 0)
            return;
        if (isHeld)
        {
            var moving = new List<ClipHost>();
            _root.CollectInTree(moving);
            foreach (var motion in moving)
                _held.Add((motion, motion.Speed));
        }

        foreach (var (motion, speed) in _held)
            motion.Speed = isHeld ? 0 : speed;
        if (!isHeld)
            _held.Clear();
    }

    /// <summary>Spreads the clip that a phase may have over the time that it takes.</summary>
    private void BeginPhase(CookWork work)
    {
        Hold(false);
        _shownPhase = work.Phase;
        if (work.Phase == CookWork.Idle || _phases[work.Phase]?.Get<Animator>() is not { } animator || animator.Clips?.Find(Motion.Run) is not { } clip)
            return;
        var seconds = work.Plan.SecondsOf(work.Phase);
        if (seconds <= 0)
            return;
        animator.Speed = clip.Length / seconds;
        animator.Play(clip.Name, Math.Clamp(work.Progress, 0, 1));
    }

    /// <returns>Whether there is any progress to show.</returns>
    private bool ShowProgress(CookWork work)
    {
        if (work.Plan.SecondsOf(work.Phase) == CookPlan.None)
            return false;
        if (_green is null)
            return true;
        if (work.AwaitsTurn)
            return ShowBurning((work.Time - work.Plan.First) / work.Plan.Third);
        return work.IsCooking ? ShowCooking(work.Progress) : ShowBurning(work.Progress);
    }

    private bool ShowCooking(float ratio) => !_context.LevelResult.UseInstantBoost && ShowBar(_green!, ratio);

    /// <summary>What can't burn shows only that it is done.</summary>
    private bool ShowBurning(float ratio) => _context.LevelResult.UseSuperCookBoost
        ? ShowBar(_yellow!, 0)
        : ShowBar(ratio < HurryFrom ? _yellow! : _red!, ratio);

    private bool ShowBar(CookerBar shown, float ratio)
    {
        if (shown == _red && !shown.IsShown)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.food_warning);
        if (shown != _green)
            _green!.Hide();
        if (shown != _yellow)
            _yellow!.Hide();
        if (shown != _red)
            _red!.Hide();
        shown.Show(ratio);
        return true;
    }

    private CookerBar Bar(string name) =>
        new(_progress!.Find(name) ?? throw new InvalidOperationException($"'{_progress.PathInTree()}' has no '{name}'."));

    /// <summary>Shows a food at its upgrade level; a cooker of several foods shows the parts that this one has.</summary>
    private void Dress(SceneObject? picture, FoodConfig food)
    {
        if (picture is null)
            return;
        picture.SetActive(true);
        if (!_cooker.IsCombinedFoodCook)
        {
            GameHelper.RefreshByUpgradeLevel(picture, FoodHelper.GetFoodLevel(_context, food.Id), true);
            return;
        }

        foreach (var child in picture.Children)
        {
            var part = _context.MapConfigSet.FoodConfigs.FirstOrDefault(part => part.Price.Count > 0 && FoodHelper.HangsOn(part, child.Name));
            child.SetActive(part is not null);
            if (part is not null)
                GameHelper.RefreshByUpgradeLevel(child, FoodHelper.GetFoodLevel(_context, part.Id), food.Ingredients.Contains(part.Id));
        }
    }
}
