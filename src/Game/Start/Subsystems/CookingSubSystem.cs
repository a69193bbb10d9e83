using Quillo.Game.Data.Languages;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Brings the player's language and switches into force when the game starts.</summary>
public sealed class CookingSubSystem : GlobalSystem<CookingSubSystem>, IInitable, IStart, IUpdatable
{
    public bool IsInit { get; private set; }

    public void Start()
    {
        Manager<LocalizationManager>.Instance.MatchLanguage();
        Manager<SetModel>.Instance.Init();
        IsInit = true;
    }

    public void Update(float deltaTime)
    {
    }
}
