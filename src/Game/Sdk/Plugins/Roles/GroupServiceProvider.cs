using System.Text;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>Several providers of one role that are asked as one, in the order in which they were added.</summary>
public class GroupServiceProvider<T>
    where T : class, IServiceProvider
{
    private readonly List<T> _services = [];

    protected IReadOnlyList<T> AllService => _services;

    /// <summary>Each provider counts once.</summary>
    public void AddService(T? provider)
    {
        if (provider is not null && !_services.Contains(provider))
            _services.Add(provider);
    }

    /// <summary>Lets go of all members, whatever the id, the last one first.</summary>
    public void DisposePlugin(string pluginId)
    {
        for (var i = _services.Count - 1; i >= 0; i--)
        {
            _services[i].DisposePlugin(pluginId);
            _services.RemoveAt(i);
        }
    }

    public override string ToString()
    {
        var text = new StringBuilder("{\n");
        foreach (var service in _services)
            text.Append(service.Define).Append('\n');
        return text.Append('}').ToString();
    }
}
