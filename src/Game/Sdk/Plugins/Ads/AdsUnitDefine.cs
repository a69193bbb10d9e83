namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>One ad that is loaded or asked for. Two with the same content are still two.</summary>
public sealed class AdsUnitDefine
{
    public string PluginParam { get; init; } = "";

    /// <summary>The provider that plays it.</summary>
    public string PluginName { get; init; } = "";

    public AD_Type Type { get; init; }

    /// <summary>It can be played only once.</summary>
    public bool DestroySelf { get; init; } = true;

    /// <summary>What it earns at least. The most valuable ad is played first, then the heaviest.</summary>
    public float EcpmFloor { get; init; }

    public int Weight { get; init; }

    /// <summary>The player has watched it long enough for the reward.</summary>
    public bool NeedReward { get; init; }

    /// <summary>The player has seen something of it.</summary>
    public bool IsDisplayed { get; init; }

    /// <summary>Tells it from the ads of other providers.</summary>
    public string GetKey() => $"{PluginParam}@{PluginName}";

    /// <summary>For offer walls: called with false when there is none to show.</summary>
    public Action<bool>? ShowPreCallback { get; init; }

    /// <summary>For offer walls: told whether one was shown.</summary>
    public Action<bool>? ShowPostCallback { get; init; }

    /// <summary>For offer walls: how long the provider may look for one.</summary>
    public int WaitRequestMillisecond { get; init; }
}
