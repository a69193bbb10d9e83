using System.Collections.Concurrent;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Plugins.Links;

namespace Quillo.Desktop;

/// <summary>The link that this game was started with, and those of later starts, which pass them on.</summary>
internal sealed class DesktopLinks : IDeepLinks
{
    public const string Scheme = "quillo";

    private readonly ConcurrentQueue<Uri> _waiting = [];

    /// <param name="first">Empty without one.</param>
    public DesktopLinks(string first) => Open(first);

    public static bool IsLink(string text) => Uri.TryCreate(text, UriKind.Absolute, out var link) && link.Scheme == Scheme;

    /// <summary>From any thread. What is no link of the game is left alone.</summary>
    public void Open(string link)
    {
        if (IsLink(link))
            _waiting.Enqueue(new Uri(link));
    }

    public void Listen(Action<Uri> onActivated) => Stage.Current.Routines.Start(Deliver(onActivated));

    private IEnumerator<Wait?> Deliver(Action<Uri> onActivated)
    {
        while (true)
        {
            yield return Wait.Until(() => !_waiting.IsEmpty);
            if (_waiting.TryDequeue(out var link))
                onActivated(link);
        }
    }
}
