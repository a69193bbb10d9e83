namespace Quillo.Game.Data.Common.Cooking;

/// <summary>A combo step.</summary>
public sealed class ComboConfig
{
    public int Id { get; set; }

    /// <summary>The count at which the step applies; the last one also applies above it.</summary>
    public int ComboCount { get; set; }

    /// <summary>Seconds until the combo ends.</summary>
    public float Time { get; set; }

    /// <summary>Coins, before the restaurant's multiplier.</summary>
    public int Score { get; set; }

    public bool Display { get; set; }
    [Sound] public string Audio { get; set; } = "";
    public int ComboSlider { get; set; }

    /// <summary>The effect shown on the guest.</summary>
    public int GamePrefabEnum { get; set; }
}
