namespace Quillo.Game.Sdk.Core.Utilities;

/// <summary>Arrays that may be missing count as empty.</summary>
public static partial class Utils
{
    public static T[] ArrayAdd<T>(T[]? array, T item) => [.. array ?? [], item];

    public static T? ArrayFind<T>(T[]? array, Predicate<T> condition) => Array.Find(array ?? [], condition);

    public static int ArrayFindIndex<T>(T[]? array, Predicate<T> condition) => Array.FindIndex(array ?? [], condition);

    /// <summary>What stands at a place, or something else when the array ends before it.</summary>
    public static T GetWithDefault<T>(T[]? array, int index, T otherwise) =>
        array is not null && index >= 0 && index < array.Length ? array[index] : otherwise;

    /// <summary>"1,2,3".</summary>
    public static string ArrayToString<T>(T[]? array) => string.Join(',', array ?? []);
}
