using Quillo.Engine;
using Quillo.Game.Ads;

namespace Quillo.Services.Ads;

/// <summary>Which clip comes next: each once, in any order, and then all over again.</summary>
internal sealed class Programme
{
    private readonly Stage _stage = Stage.Current;
    private readonly Queue<string> _coming = new();

    /// <summary>The name of a clip; null when there are none.</summary>
    public string? Next()
    {
        if (_coming.Count == 0)
        {
            var films = FilmScreen.Films(_stage).ToArray();
            _stage.Random.Shuffle(films);
            foreach (var film in films)
                _coming.Enqueue(film);
        }

        return _coming.TryDequeue(out var next) ? next : null;
    }
}
