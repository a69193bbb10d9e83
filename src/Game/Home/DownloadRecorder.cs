using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Remembers which rooms were downloaded; there are none to download yet.</summary>
public sealed class DownloadRecorder : GlobalSystem<DownloadRecorder>;
