using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices.Cookers;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>
/// A prop that seems to do the work of cookers of one kind, such as a ladle that goes from pot to pot. It only watches
/// them: they cook without it.
/// </summary>
public abstract class AnimComponent : Behaviour
{
    private string _clipPrefix = "";

    /// <summary>The path by which cookers name the prop.</summary>
    public string AnimNodeName { get; internal set; } = "";

    /// <summary>The cookers for which it works.</summary>
    public List<CookComponent> Cooks { get; } = [];

    protected LevelCollection LevelCollection { get; private set; } = null!;

    /// <summary>The upgrade level of the first cooker.</summary>
    protected int Level { get; private set; }

    protected Animator? Animator { get; private set; }

    /// <summary>At least one of its cookers is open.</summary>
    protected bool IsInit { get; private set; }

    /// <summary>Everything is cooked at once: nobody needs the prop.</summary>
    protected bool Rests => !IsInit || LevelCollection.LevelResult.UseInstantBoost;

    /// <summary>Works for one more cooker.</summary>
    public void TryInit(CookComponent cook, LevelCollection levelCollection, int level)
    {
        if (!Cooks.Contains(cook))
            Cooks.Add(cook);
        Object.SetActive(true);
        Animator = FindAnimator(Object.ShowLook(levelCollection, level));
        if (IsInit)
            return;
        LevelCollection = levelCollection;
        Level = level;
        _clipPrefix = $"{ClipPrefix}{levelCollection.MapId}_drink_";
        OnInit();
        IsInit = true;
        Rest();
    }

    /// <summary>Goes back to its place.</summary>
    public void Reset()
    {
        if (IsInit)
            Rest();
    }

    public abstract void Tick(float dt);

    /// <summary>A cooker has begun to work.</summary>
    public abstract void CookStartWorkEvent();

    /// <summary>A cooker has done its work.</summary>
    public abstract void CookEndWorkEvent();

    public virtual void Pause()
    {
    }

    public virtual void Resume()
    {
    }

    /// <summary>The names of its clips begin so, with the number of the restaurant behind it.</summary>
    protected virtual string ClipPrefix => "Map";

    protected virtual Animator? FindAnimator(SceneObject? look) => Object.Get<Animator>();

    protected virtual void OnInit()
    {
    }

    protected abstract void Rest();

    protected string ClipName(string step) => _clipPrefix + step;

    protected void Play(string step) => Animator?.Play(ClipName(step));
}
