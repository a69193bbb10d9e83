using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Choice;

/// <summary>A key on its way to the box that it helps to open.</summary>
public sealed class LevelCollectKeyController : Behaviour
{
    private LevelCellController? _cell;

    public void Init(LevelCellController cell)
    {
        _cell = cell;
        Object.Get<Animator>()!.Play("Key_collect");
    }

    [ClipMark]
    public void OnKeyCollected() => _cell?.PlayLevelKeyCollectAnimation();
}
