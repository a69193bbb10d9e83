using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;

namespace Quillo.Game.Level.Hud;

/// <summary>Shows the running combo and the time for the next dish: a thermometer that gets hotter with the combo.</summary>
internal sealed class ComboDisplay
{
    private const int Steps = 5;

    private readonly SceneObject _root;
    private readonly SceneObject[] _nodes;
    private readonly ProgressBar[] _bars;
    private readonly Label[] _counts;
    private LevelCollection _level = null!;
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

    public void SetCount(int count)
    {
        var step = _level.GetComboConfig(count)?.ComboSlider ?? 1;
        _shown = Math.Clamp(step, 1, Steps) - 1;
        for (var i = 0; i < Steps; i++)
        {
            _nodes[i].SetActive(i == _shown);
            _counts[i].Text = $"x{count}";
            _counts[i].Object.SetActive(count > 0);
        }

        if (count > 1 && _nodes[_shown].Get<Animator>() is { } animator)
            animator.Play("grow");
    }

    public void SetProgress(float fraction) => _bars[_shown].Value = fraction;
}
