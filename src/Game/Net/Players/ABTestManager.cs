using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Net.Players;

/// <summary>Configurations that are tried out with some players, as this device keeps them.</summary>
public sealed class ABTestManager
{
    private const string Prefix = "ABTEST_";

    /// <summary>Called after each login. What is kept is read only when somebody asks for it.</summary>
    public void Init()
    {
    }

    /// <summary>What is kept for a test; empty for nothing.</summary>
    public string GetConfig(string key) => key.Length == 0 ? "" : Utils.ReadFromLocal(Prefix + key);
}
