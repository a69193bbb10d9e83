namespace Quillo.Game.Level.Rules;

/// <summary>Two things that belong together and may change.</summary>
public sealed class OrvaneTuple<T1, T2>(T1 item1, T2 item2)
{
    public T1 Item1 { get; set; } = item1;

    public T2 Item2 { get; set; } = item2;
}

/// <summary>Three things that belong together and may change.</summary>
public sealed class OrvaneTuple<T1, T2, T3>(T1 item1, T2 item2, T3 item3)
{
    public T1 Item1 { get; set; } = item1;

    public T2 Item2 { get; set; } = item2;

    public T3 Item3 { get; set; } = item3;
}
