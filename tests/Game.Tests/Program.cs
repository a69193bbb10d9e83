using Quillo.Game.Tests.Net;
using Quillo.Game.Tests.Sdk.Storage;

// Tests that must end a whole program start this one again, as the game that is ended.
if (args is [nameof(KilledGame), var folder, var earns])
    new KilledGame(folder).Play(earns);
else if (args is [nameof(KilledServer), var data])
    await KilledServer.RunAsync(data);
