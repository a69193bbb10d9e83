using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text.Styles;

namespace Quillo.Engine.Templates;

/// <summary>Reads the attribute texts of an object that is being made, also those that name a sprite or another object.</summary>
public sealed class ValueReader(SceneObject sceneObject, SourcePlace place) : PlainValues(place)
{
    public Sprite? Sprite(string text) =>
        text.Length == 0 ? null : sceneObject.Stage.Assets.Sprite(text, $"{Place}");

    /// <summary>Several sprites, with blanks between their names.</summary>
    public Sprite[] Sprites(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Sprite).OfType<Sprite>()];

    public TextStyle TextStyle(string text) =>
        TextStyles.Find(text) ?? throw Error($"'{text}' is no text style: there are {string.Join(", ", TextStyles.Names)}.");

    /// <summary>Another object of the same template, by its path from this one; ".." goes up.</summary>
    public SceneObject Object(string text)
    {
        var at = sceneObject;
        foreach (var part in text.Split('/'))
            at = part == ".." ? at?.Parent : at?.Find(part);
        return at ?? throw Error($"There is no object '{text}' from here.");
    }

    /// <summary>A behaviour of another object of the same template.</summary>
    public T Behaviour<T>(string text)
        where T : Behaviour =>
        Object(text).Get<T>() ?? throw Error($"'{text}' has no {typeof(T).Name}.");
}
