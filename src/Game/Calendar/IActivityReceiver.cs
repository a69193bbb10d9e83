using Quillo.Game.Data.Common.Progress;
using Quillo.Protocol;

namespace Quillo.Game.Calendar;

/// <summary>Hears what the game server says of each event.</summary>
public interface IActivityReceiver
{
    void Receive(EActivityType type, ResActivity record);
}
