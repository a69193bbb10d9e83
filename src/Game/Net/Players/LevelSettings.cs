using Quillo.Game.Data.Difficulty;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Protocol;

namespace Quillo.Game.Net.Players;

/// <summary>Brings the levels that the game server has for a player.</summary>
public static class LevelSettings
{
    /// <summary>Asks the game server for newer levels, and counts the player to a group again.</summary>
    public static void GetRemotoConfig(this DynamicLevelModel levels) => Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(
        new CGetConfig(),
        answer => levels.ReceiveClientConfig(answer.Config?.Json ?? "{}", (int)Manager<PlayerPropertiesManager>.Instance.PlayerPurchaseType),
        static (code, text, _) => DebugUtil.Log("CGetConfig Error {0}  {1}", code, text));
}
