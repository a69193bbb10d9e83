using Quillo.Game.App.Root;

namespace Quillo.Game.Popups;

/// <summary>Shows the prompts that wait for their turn at home; none exist yet.</summary>
public sealed class PopupSubSystem : GlobalSystem<PopupSubSystem>, IInitable
{
    public void Init()
    {
    }

    public void Release()
    {
    }
}
