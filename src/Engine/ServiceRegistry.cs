using System.Collections.Concurrent;

namespace Quillo.Engine;

/// <summary>One service of each type for the running game, made when it is first asked for.</summary>
public sealed class ServiceRegistry : IDisposable
{
    private static readonly ConcurrentDictionary<Type, Func<object>> Makers = new();

    private readonly Stage _stage;
    private readonly Dictionary<Type, object> _services = [];
    private readonly List<object> _inOrder = [];
    private readonly Lock _lock = new();

    internal ServiceRegistry(Stage stage) => _stage = stage;

    public T Get<T>()
        where T : class, new() => Get(static () => new T());

    public T Get<T>(Func<T> make)
        where T : class
    {
        lock (_lock)
        {
            if (_services.TryGetValue(typeof(T), out var service))
                return (T)service;
            var made = make();

            // Making a service may ask for it again; the first one wins.
            if (_services.TryAdd(typeof(T), made))
                _inOrder.Add(made);
            return (T)_services[typeof(T)];
        }
    }

    /// <summary>Puts a service in place, such as one that the program or a test chooses.</summary>
    public void Set<T>(T service)
        where T : class
    {
        lock (_lock)
        {
            if (_services.TryGetValue(typeof(T), out var old))
                _inOrder.Remove(old);
            _services[typeof(T)] = service;
            _inOrder.Add(service);
        }
    }

    /// <summary>Says how a service is made, in any game, when somebody looks for it and none was put in place.</summary>
    public static void Prepare<T>(Func<T> make)
        where T : class => Makers[typeof(T)] = make;

    public T? Find<T>()
        where T : class
    {
        lock (_lock)
        {
            return _services.TryGetValue(typeof(T), out var service) ? (T)service
                : Makers.TryGetValue(typeof(T), out var make) ? Get((Func<T>)make)
                : null;
        }
    }

    public void Dispose()
    {
        for (var i = _inOrder.Count - 1; i >= 0; i--)
        {
            if (_inOrder[i] is IDisposable disposable)
                _stage.Guard(disposable, static service => service.Dispose());
        }

        _inOrder.Clear();
        _services.Clear();
    }
}
