namespace Quillo.Game.Level.Preparation;

/// <summary>The mistake that ends a level.</summary>
public enum FailedType
{
    Non = 0,
    Throw = 1,
    Scorch = 2,
    Angry = 3,
    All = 4,
}
