using Quillo.Engine.Objects;

namespace Quillo.Game.Utilities;

/// <summary>Goes through all objects below one, a child before its own children; never the object itself.</summary>
public static class SceneObjectVisitor
{
    public static void VisitChildren(this SceneObject sceneObject, Action<SceneObject> callback)
    {
        foreach (var child in sceneObject.Children)
        {
            callback(child);
            child.VisitChildren(callback);
        }
    }

    /// <summary>Adds all of a name to a list, also those that lie below another one.</summary>
    public static void FindChildren(this SceneObject sceneObject, string name, List<SceneObject> found) =>
        sceneObject.FindChildrenInCondition(found, child => child.Name == name);

    public static void FindChildrenInCondition(this SceneObject sceneObject, List<SceneObject> found, Func<SceneObject, bool> condition) =>
        sceneObject.VisitChildren(child =>
        {
            if (condition(child))
                found.Add(child);
        });

    /// <summary>The first behaviour of a kind below the object.</summary>
    public static T? FindComponentInChildren<T>(this SceneObject? sceneObject)
        where T : class => sceneObject?.FindDeep(static child => child.Get<T>() is not null)?.Get<T>();
}
