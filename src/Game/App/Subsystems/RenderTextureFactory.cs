using Quillo.Game.App.Root;

namespace Quillo.Game.App.Subsystems;

/// <summary>Lends pictures to draw into; nobody draws into one yet.</summary>
public sealed class RenderTextureFactory : GlobalSystem<RenderTextureFactory>, IInitable
{
    public void Init()
    {
    }

    public void Release()
    {
    }
}
