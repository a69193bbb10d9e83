namespace Quillo.Game.Systems;

/// <summary>Whether several fingers count at once; a mouse never asks. Only cooking levels allow it.</summary>
public sealed class GameSettingSubSystem : GlobalSystem<GameSettingSubSystem>, IStart
{
    public bool MultiTouchEnabled { get; set; }

    public void Start() => MultiTouchEnabled = false;
}
