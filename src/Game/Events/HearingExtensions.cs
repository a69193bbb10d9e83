using Quillo.Engine.Objects;

namespace Quillo.Game.Events;

/// <summary>Lets objects of the scene hear what features tell each other.</summary>
public static class HearingExtensions
{
    extension(SceneObject sceneObject)
    {
        /// <summary>Calls with each event of these types, until the object is destroyed. It may be hidden meanwhile.</summary>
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
