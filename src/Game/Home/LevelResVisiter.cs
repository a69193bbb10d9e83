using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Knows which files a room still needs; all rooms ship with the game so far.</summary>
public sealed class LevelResVisiter : GlobalSystem<LevelResVisiter>;
