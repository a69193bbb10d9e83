using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Level;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>Keeps in mind, in a level, how long a combo wins a spoon. It lights up when one was long enough.</summary>
public sealed class ComboMasterSign : Behaviour
{
    private LevelCollection _level = null!;
    private Action<Customer, int>? _onCombo;
    private int _target;
    private bool _isReached;

    /// <summary>Writes a combo as all pieces of the event do: with an "x" before it.</summary>
    public static void Write(SceneObject widget, int combo) => widget.FindDeep("Combo")!.Get<Label>()!.Text = $"x{combo}";

    public void Init(LevelCollection level, int target)
    {
        (_level, _target) = (level, target);
        Write(Object, target);
        _onCombo = (_, _) => Refresh();
        Manager<GameEventDispatcher>.Instance.AddListener(GameEventConst.C_Combo, _onCombo);
    }

    protected override void OnDestroyed()
    {
        if (_onCombo is not null)
            Manager<GameEventDispatcher>.Instance.RemoveListener(GameEventConst.C_Combo, _onCombo);
    }

    private void Refresh()
    {
        if (_isReached || _level.ComboMgr.MaxComboRecord < _target)
            return;
        _isReached = true;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_combomaster_activated);
        Object.Get<Animator>()!.Play("reached");
    }
}
