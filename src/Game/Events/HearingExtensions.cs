using Quillo.Engine.Objects;

namespace Quillo.Game.Events;

/// <summary>Lets objects of the scene hear what features tell each other.</summary>
public static class HearingExtensions
{
    extension(SceneObject sceneObject)
    {
        /// <summary>Calls with each event of a class, until the object is destroyed. It may be hidden meanwhile.</summary>
        public void Hear<T>(Action<T> listener)
            where T : BaseEvent, INamedEvent => sceneObject.Hear(raised => listener((T)raised), T.EventType);

        /// <summary>The same for several types of events, and for those that have no class of their own.</summary>
        public void Hear(Action<BaseEvent> listener, params ReadOnlySpan<string> types)
        {
            var hearing = sceneObject.GetOrAdd<EventHearing>();
            foreach (var type in types)
                hearing.Add(type, listener);
        }

        /// <summary>The same for those who only want to know that something has changed.</summary>
        public void Hear(Action listener, params ReadOnlySpan<string> types) => sceneObject.Hear(_ => listener(), types);
    }
}
