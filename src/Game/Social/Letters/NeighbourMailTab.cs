using Quillo.Engine.Objects;
using Quillo.Game.Net;

namespace Quillo.Game.Social;

/// <summary>What neighbours have sent; nothing yet.</summary>
internal sealed class NeighbourMailTab : IMailTab
{
    public string ChangedEvent => "REFRESH_FRIEND_MAIL";

    public string? Substitute => Manager<AccountManager>.Instance.HasBindFacebook ? "MidImage" : "Facebook";

    public void Request()
    {
    }

    public void AddRows(SceneObject list)
    {
    }
}
