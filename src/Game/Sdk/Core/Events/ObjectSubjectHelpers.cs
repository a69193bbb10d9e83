/*
 * Forwards subscriptions and events to a scene object's ObjectSubject, which Find looks up anew at
 * each call, so a null object or one without that component throws nothing here.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Core.Events;

/// <summary>The same by the object. One that is gone or has no events of its own is named in the log.</summary>
public static class ObjectSubjectHelpers
{
    public static bool Subscribe<T>(this SceneObject? target, Action<T> handler)
    {
        var subject = Find(target);
        subject?.Subscribe(handler);
        return subject is not null;
    }

    /// <summary>
    /// True says only that the object has an ObjectSubject, not that the handler was subscribed.
    /// </summary>
    public static bool Unsubscribe<T>(this SceneObject? target, Action<T> handler)
    {
        var subject = Find(target);
        subject?.Unsubscribe(handler);
        return subject is not null;
    }

    public static void Notification<T>(this SceneObject? target, T raised) => Find(target)?.Notification(raised);

    /// <summary>
    /// Without DEBUG the warnings are compiled out, and only the null result tells of a missing
    /// subject.
    /// </summary>
    private static ObjectSubject? Find(SceneObject? target)
    {
        if (target is null)
            DebugUtil.LogWarning("[ObjectSubjectHelpers] The object is null.");
        else if (target.Get<ObjectSubject>() is { } subject)
            return subject;
        else
            DebugUtil.LogWarning("[ObjectSubjectHelpers] The object has no ObjectSubject component: {0}", target.PathInTree());
        return null;
    }
}
