using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Utilities;

/// <summary>Odds and ends.</summary>
public static class MyHelp
{
    /// <summary>A copy of an object below another one; null, with a line in the log, when one of them is missing.</summary>
    public static SceneObject? CloneAndSetParent(SceneObject? template, SceneObject? parent)
    {
        if (template is not null && parent is not null)
            return template.Clone(parent);
        DebugUtil.LogError(template is null ? "There is nothing to copy." : "There is no parent for the copy.");
        return null;
    }

    /// <summary>The same on a place below the parent, in a size of its own.</summary>
    /// <param name="template">What is copied.</param>
    /// <param name="parent">Where the copy goes.</param>
    /// <param name="position">From the parent's own place.</param>
    /// <param name="rotation">Degrees, against the clock.</param>
    /// <param name="scale">A factor on its size.</param>
    public static SceneObject? CloneAndSetParent(SceneObject? template, SceneObject? parent, Vector2 position, float rotation, Vector2 scale)
    {
        if (CloneAndSetParent(template, parent) is not { } copy)
            return null;
        (copy.Transform.LocalPosition, copy.Transform.Rotation, copy.Transform.Scale) = (position, rotation, scale);
        return copy;
    }

    public static SceneObject CreateSceneObject(string name, SceneObject parent) => new(name, parent);

    /// <summary>The first direct child of that name, or null.</summary>
    public static SceneObject? GetChildObjWithName(SceneObject parent, string name) => parent.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>The children go at the end of the frame.</summary>
    public static void DelAllChild(SceneObject parent) => parent.DestroyChildren();

    /// <summary>The children are gone when the call returns.</summary>
    public static void ClearChildsImmediate(SceneObject? parent)
    {
        foreach (var child in parent?.Children.ToArray() ?? [])
            child.DestroyNow();
    }

    /// <summary>Where another place lies: radians with the clock, 0 straight up.</summary>
    public static float AngleAB(Vector2 a, Vector2 b)
    {
        var angle = MathF.Acos((b.Y - a.Y) / Vector2.Distance(a, b));
        return b.X < a.X ? MathF.Tau - angle : angle;
    }

    /// <summary>The same in degrees against the clock, 0 to the right. What lies straight up has 0 as well, and straight down 180.</summary>
    public static float GetAngle(Vector2 start, Vector2 end)
    {
        var way = end - start;
        if (way.X == 0)
            return way.Y >= 0 ? 0 : 180;
        var angle = float.RadiansToDegrees(MathF.Atan(way.Y / way.X));
        return way.X > 0 ? angle : angle + 180;
    }

    /// <summary>The same in degrees with the clock, 360 straight up. What lies at the same height has 90, on either side.</summary>
    public static float GetAngleY(Vector2 a, Vector2 b)
    {
        if (a.Y == b.Y)
            return 90;
        var angle = float.RadiansToDegrees(MathF.Atan((b.X - a.X) / (b.Y - a.Y)));
        if (a.Y > b.Y)
            return angle + 180;
        return a.X < b.X ? angle : angle + 360;
    }

    /// <summary>A piece of a text like "a_b_c".</summary>
    public static string SplitString(string text, int index) => text.Split('_')[index];

    /// <summary>A text file without its line breaks.</summary>
    /// <exception cref="IOException">It can't be read.</exception>
    public static string ReadTxt(string path) => string.Concat(File.ReadLines(path));

    /// <summary>Writes a text into a file of a folder, whose name is in lower case.</summary>
    /// <exception cref="IOException">It can't be written.</exception>
    public static void CreateFile(string folder, string fileName, string text)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, fileName.ToLowerInvariant());
        DebugUtil.Log("Version path={0}", path);
        File.WriteAllText(path, text + "\n");
    }

    public static void DelectDir(string folder) => AssetUtils.Empty(folder);

    /// <summary>Takes over what a text of JSON says of an object; what it leaves out, or says to be nothing, stays.</summary>
    /// <exception cref="JsonException">The text is no JSON, or of something else.</exception>
    public static void SetJsonStrToObj<T>(string text, T? item, JsonTypeInfo<T> type)
        where T : class
    {
        if (item is null || text.Length == 0)
            return;
        using var document = JsonDocument.Parse(text);
        foreach (var property in type.Properties)
        {
            if (document.RootElement.TryGetProperty(property.Name, out var value) && value.ValueKind != JsonValueKind.Null)
                property.Set?.Invoke(item, value.Deserialize(type.Options.GetTypeInfo(property.PropertyType)));
        }
    }

    /// <summary>The items in their order, each once.</summary>
    public static List<T> ClearRepetition<T>(IEnumerable<T> list) => [.. list.Distinct()];
}
