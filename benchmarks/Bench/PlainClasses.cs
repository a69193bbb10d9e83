/*
 * Emits classes at run time that mirror the save's records with public fields, so that the JSON
 * library can read and write the same text without the records' own logic. MakeRoot makes the
 * outermost class, PlainType replaces each record type it meets on the way down, and Make defines
 * the class.
 */
using System.Reflection;
using System.Reflection.Emit;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Bench;

/// <summary>Makes for each record of the save a class that has nothing but the same fields.</summary>
internal sealed class PlainClasses
{
    private readonly ModuleBuilder _module = AssemblyBuilder
        .DefineDynamicAssembly(new AssemblyName("Plain"), AssemblyBuilderAccess.Run)
        .DefineDynamicModule("Plain");

    /// <summary>
    /// Makes each record's class once, however many others refer to it; a module cannot hold two
    /// types of one name.
    /// </summary>
    private readonly Dictionary<Type, Type> _made = [];

    public Type MakeRoot(params Type[] roots) => Make("Save", roots.Select(root => (root.Name, PlainType(root))));

    private Type PlainType(Type type)
    {
        if (!type.IsAssignableTo(typeof(StorageNode)))
            return type;
        // Two type arguments mean a dictionary, otherwise a list. The arguments are replaced
        // first, so records inside collections become plain as well.
        if (type.IsGenericType)
        {
            var arguments = type.GetGenericArguments().Select(PlainType).ToArray();
            return (arguments.Length == 2 ? typeof(Dictionary<,>) : typeof(List<>)).MakeGenericType(arguments);
        }

        if (!_made.TryGetValue(type, out var plain))
            _made[type] = plain = Make(type.Name, Fields(type));
        return plain;
    }

    private IEnumerable<(string, Type)> Fields(Type record) => record.IsAssignableTo(typeof(SplitAmount))
        ? [("_vc0", typeof(float)), ("_vc1", typeof(int))]
        : record.GetProperties().Select(property => (SavedName(property), PlainType(property.PropertyType)));

    private Type Make(string name, IEnumerable<(string Name, Type Type)> fields)
    {
        var made = _module.DefineType(name, TypeAttributes.Public);
        // The query is lazy: ToList makes the classes of nested records before this one gets its
        // first field.
        foreach (var field in fields.ToList())
            made.DefineField(field.Name, field.Type, FieldAttributes.Public);
        return made.CreateType();
    }

    /// <summary>
    /// Without an attribute only the first letter changes, so LastPopTime becomes lastPopTime.
    /// </summary>
    private static string SavedName(PropertyInfo property) =>
        property.GetCustomAttribute<SavedAsAttribute>()?.Name
        ?? char.ToLowerInvariant(property.Name[0]) + property.Name[1..];
}
