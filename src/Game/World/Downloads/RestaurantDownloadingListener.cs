using Quillo.Game.Sdk.Assets.Downloads;

namespace Quillo.Game.World.Downloads;

/// <summary>Whoever lets the player download a restaurant or a room.</summary>
public interface RestaurantDownloadingListener : DownloadingListener
{
    /// <summary>It begins: nothing is here yet.</summary>
    void Prepare2Download();
}
