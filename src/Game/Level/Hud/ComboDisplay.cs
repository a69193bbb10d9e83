using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Hud;

/// <summary>Shows the running combo and the time for the next dish: a thermometer that gets hotter with the combo.</summary>
internal sealed class ComboDisplay
{
    private const int Steps = 5;
    private const float FallSeconds = 0.2f;

    private readonly SceneObject _root;
    private readonly SceneObject[] _nodes;
    private readonly ProgressBar[] _bars;
    private readonly Label[] _counts;
    private LevelCollection _level = null!;
    private Tween? _fall;
    private int _shown;

    public ComboDisplay(SceneObject root)
    {
        _root = root;
        _nodes = [.. Enumerable.Range(1, Steps).Select(step => root.Find($"ComboSlider_{step}")!)];
        _bars = [.. _nodes.Select(node => node.Get<ProgressBar>()!)];
        _counts = [.. _nodes.Select(node => node.Find("ComboTimeGroup/BgImage/ComboTimeText")!.Get<Label>()!)];
    }

    public void Init(LevelCollection level)
    {
        _level = level;
        _root.Get<Animator>()?.Play("ComboIdle");
        Reset();
    }

    public void Reset()
    {
        SetCount(0);
        SetProgress(0);
    }

    /// <summary>The player has more time for each dish in this level.</summary>
    public void ShowMoreTime() => _root.Get<Animator>()?.Play("ComboBuff");

    /// <summary>The combo is about to run out.</summary>
    public void Tremble() => Play("tremble");

    /// <summary>It has run out: it falls off for all to see.</summary>
    public void Break()
    {
        Play("fall");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.combo_lost);
        _fall = _root.After(FallSeconds, Reset);
    }

    public void SetCount(int count)
    {
        _fall?.Stop();
        _fall = null;
        Play("still");
        var step = _level.GetComboConfig(count)?.ComboSlider ?? 1;
        _shown = Math.Clamp(step, 1, Steps) - 1;
        for (var i = 0; i < Steps; i++)
        {
            _nodes[i].SetActive(i == _shown);
            _counts[i].Text = $"x{count}";
            _counts[i].Object.SetActive(count > 0);
        }

        if (count > 1)
            Play("grow");
    }

    public void SetProgress(float fraction) => _bars[_shown].Value = fraction;

    private void Play(string motion) => _nodes[_shown].Get<Animator>()?.Play(motion);
}
