using Quillo.Game.App.Root;
using Quillo.Game.Data;

namespace Quillo.Game.App.Subsystems;

/// <summary>Brings the player's language and switches into force when the game starts.</summary>
public sealed class CookingSubSystem : GlobalSystem<CookingSubSystem>, IInitable, IStart, IUpdatable
{
    public bool IsInit { get; private set; }

    public void Init()
    {
    }

    public void Start()
    {
        Manager<LocalizationManager>.Instance.MatchLanguage();
        IsInit = true;
    }

    public void Update(float deltaTime)
    {
    }

    public void Release()
    {
    }
}
