using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.Level.Desk;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices;

/// <summary>
/// A device on the desk that takes taps. The desk first asks whether a tap would do something, which changes nothing
/// but the food that an idle cooker expects, and then taps.
/// </summary>
public abstract class BaseComponent : Behaviour
{
    private TapBounce? _bounce;

    /// <summary>The device's area in the tables, by which guides know it.</summary>
    public int BaseAreaId { get; private set; }

    /// <summary>The upgrade level; below 0 while the device is locked.</summary>
    public int Level { get; private set; } = -1;

    public bool IsUnlock => Level >= 0;

    /// <summary>The node that shows the device at its upgrade level.</summary>
    public SceneObject? CurrentLevelObj { get; protected set; }

    protected LevelCollection LevelCollection { get; private set; } = null!;

    protected DeskController Desk => LevelCollection.DeskCtr;

    /// <summary>Makes the device empty and idle.</summary>
    public abstract void Reset();

    /// <summary>From where food flies to a guest.</summary>
    public SceneObject GetFlyTransform() => Object;

    /// <summary>Where food lands that comes flying from another device, or from where it leaves; null when it does not fly.</summary>
    public abstract SceneObject? GetAnchorNode();

    /// <summary>Puts back food that was thrown away.</summary>
    public virtual void RecoverDropFood(int foodId)
    {
    }

    /// <summary>Whether a tap would do something now.</summary>
    public abstract bool Precheck_OnBtnClick();

    /// <summary>Whether a double tap would do something now.</summary>
    public virtual bool Precheck_OnDoubleClick() => false;

    /// <param name="doScale">The player's own tap, which makes the device bounce.</param>
    /// <returns>Whether the tap did something.</returns>
    public bool OnBtnClick(bool doScale)
    {
        if (doScale)
            Bounce();
        var isDone = Tap();
        if (isDone)
            CurrentLevelObj.PlayMotion(Motion.Tap);
        return isDone;
    }

    /// <inheritdoc cref="OnBtnClick"/>
    public bool OnDoubleClick(bool doScale)
    {
        if (doScale)
            Bounce();
        return DoubleTap();
    }

    protected abstract bool Tap();

    protected virtual bool DoubleTap() => false;

    protected virtual void Bounce() => (_bounce ??= new TapBounce(Object, onlyTagged: true)).Start();

    /// <summary>Takes its place in a level; locked devices are hidden.</summary>
    protected void Use(LevelCollection collection, int areaId, int level)
    {
        LevelCollection = collection;
        BaseAreaId = areaId;
        Level = level;
        Object.SetActive(IsUnlock);
    }

    protected static int PlaySound(string name) => Manager<AudioManager>.Instance.PlaySound(name);

    protected static void Tell(GGEventTypeEnum type, int param) => Tell(new GuideGameEvent(type, param));

    protected static void Tell(GuideGameEvent happened) => Manager<EventDispatcher>.Instance.DispatchEvent(happened);

    /// <summary>Food was thrown away, which some levels forbid.</summary>
    protected void OnThrown(int foodId)
    {
        if (!LevelCollection.Forbids(GameFailedTypeEnum.E_Drop))
            return;
        LevelCollection.LevelResult.TriggeredFailedType = GameFailedTypeEnum.E_Drop;
        Manager<GameGuideManager>.Instance.OnGameEvent(
            new GuideGameEvent(GGEventTypeEnum.LevelFailed, (int)GameFailedTypeEnum.E_Drop) { DropFoodId = foodId, DropAreaId = BaseAreaId });
    }
}
