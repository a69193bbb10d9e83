using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>Places children below each other, from the top.</summary>
public sealed class Column() : LineLayout(along: 1)
{
    private bool _rises;

    /// <summary>Piles the children up instead: the first one lies at the bottom, below all others.</summary>
    [Authored]
    public bool Rises
    {
        get => _rises;
        set => Change(ref _rises, value);
    }

    protected override bool Descends => !_rises;
}
