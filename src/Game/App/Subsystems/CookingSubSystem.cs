using Quillo.Game.App.Root;

namespace Quillo.Game.App.Subsystems;

/// <summary>Brings the player's language and switches into force when the game starts.</summary>
public sealed class CookingSubSystem : GlobalSystem<CookingSubSystem>, IInitable, IStart, IUpdatable
{
    public bool IsInit { get; private set; }

    public void Init()
    {
    }

    public void Start() => IsInit = true;

    public void Update(float deltaTime)
    {
    }

    public void Release()
    {
    }
}
