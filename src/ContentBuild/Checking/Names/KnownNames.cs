/*
 * Tells which names exist for each kind of mark, so that the cells of tables can be held against
 * them. The constructor sorts the written tables, with those that lie in them, by name. Find
 * chooses a search by the type of the mark and gets its names from those tables, the built output
 * or the game's own types. Remember keeps what a search has found, while AtlasNames does so for
 * pictures. A null result means that nothing can be said about that kind, an empty one that no
 * name is right. Nothing is locked, so an instance must not be used by several threads at once.
 */
using System.Globalization;
using System.IO.Enumeration;
using System.Reflection;
using System.Text.Json;
using Quillo.ContentBuild.Bundles;
using Quillo.ContentBuild.Templates;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Templates;
using Quillo.Game.Activities;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Data;
using Quillo.Game.Level.Guests;
using Quillo.Game.Popups.Sequence;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>All that a table can name. Each kind is looked up when the first column asks for it.</summary>
internal sealed class KnownNames
{
    /// <summary>Where the game looks for windows, and for whoever speaks in a story.</summary>
    private static readonly string[] WindowFolders = ["UI/Cooking/", "UI/Basic/UITemplates/", "UI/Basic/FS_UITemplates/"];
    /// <summary>
    /// The folder is cut off the path, so "Character/Portraits/Cook" is known as "Cook". Without
    /// the closing slash the names would begin with one.
    /// </summary>
    private static readonly string[] LookFolders = ["Character/Portraits/", "UI/Basic/UIPrefabs/"];

    /// <summary>
    /// These lie in the output folder; templates elsewhere are not known.
    /// </summary>
    private static readonly string[] TemplateFolders = ["UI", "Character", "RoomRes"];
    private static readonly char[] Digits = [.. "0123456789"];

    private readonly ContentFolders _folders;
    /// <summary>
    /// Names are found in any letter case, and a table that isn't there gives an empty sequence, so
    /// the searches need no test for it.
    /// </summary>
    private readonly ILookup<string, WrittenTable> _tables;
    /// <summary>
    /// The key holds all that a search depends on, such as the set of the asking table; otherwise
    /// one set would get the names of another. Null is kept as well, so a search in vain isn't
    /// repeated.
    /// </summary>
    private readonly Dictionary<object, IReadOnlySet<string>?> _known = [];
    private readonly AtlasNames _atlases;

    public KnownNames(ContentFolders folders, IReadOnlyList<WrittenTable> tables)
    {
        _folders = folders;
        _tables = tables.SelectMany(WithInner).ToLookup(static table => table.Name, StringComparer.OrdinalIgnoreCase);
        // No atlas is read yet: AtlasNames lists the files when it is first asked.
        _atlases = new AtlasNames(folders);
    }

    /// <summary>Null when it can't be known, since nothing of that kind has been built.</summary>
    /// <param name="mark">What kind of thing is named.</param>
    /// <param name="name">The name that is looked for; of pictures, only those of its atlas are known then.</param>
    /// <param name="from">The table that names it.</param>
    public IReadOnlySet<string>? Find(NamesAttribute mark, string name, WrittenTable from) => mark switch
    {
        TextAttribute => Remember(nameof(TextAttribute), FindTexts),
        SpriteAttribute => _atlases.Find(name.Split('/')[0]),
        AtlasAttribute => Remember(nameof(AtlasAttribute), () => NullIfNone(_atlases.All)),
        BundleAttribute => Remember(nameof(BundleAttribute), FindBundles),
        NodeAttribute => name.Split('#')[0] is var templates ? Remember((nameof(NodeAttribute), templates), () => NullIfNone(FindNodes(templates))) : null,
        SoundAttribute => Remember(nameof(SoundAttribute), FindSounds),
        LookAttribute => Remember(nameof(LookAttribute), () => NullIfNone(FindTemplates(LookFolders))),
        TemplateAttribute => Remember(nameof(TemplateAttribute), () => NullIfNone(FindTemplates())),
        WindowAttribute => Remember(nameof(WindowAttribute), () => NullIfNone(FindTemplates(WindowFolders))),
        PopStepAttribute => Remember(nameof(PopStepAttribute), FindPopSteps),
        LevelAttribute => Remember(nameof(LevelAttribute), FindLevels),
        FoodAttribute => Remember(nameof(FoodAttribute), FindFoods),
        UpgradesAttribute => Remember(nameof(UpgradesAttribute), () => _tables["upgrades"].SelectMany(static table => NamesOf(table.Value, "id"))),
        DeviceAttribute => Remember(nameof(DeviceAttribute), FindDevices),
        GuestAttribute => Remember(nameof(GuestAttribute), static () => AvatarConfig.Names),
        GuestActionAttribute => Remember(nameof(GuestActionAttribute), static () => FindValues(typeof(AvatarActionConst))),
        TaskKindAttribute => Remember(nameof(TaskKindAttribute), static () => DailyTaskKinds.Names),
        AwardKindAttribute => Remember(nameof(AwardKindAttribute), static () => AchievementKinds.All.Select(static kind => $"{(int)kind}")),
        OneOfAttribute { Values: { } values } => Remember(values, () => FindValues(values)),
        OneOfAttribute { Words: var words } => words.ToHashSet(),
        TableAttribute => Remember((nameof(TableAttribute), from.Set), () => _tables.SelectMany(static tables => tables).Where(table => table.Set == from.Set).Select(static table => table.Name)),
        RowAttribute row => Remember((row.Table, row.Column, from.Set), () => FindRows(row, from)),
        _ => throw new NotSupportedException($"Nobody has said what a [{mark.GetType().Name}] can name."),
    };

    /// <summary>A cell of a table that has only one row, such as the settings of a restaurant.</summary>
    public string? FindFact(string column, WrittenTable from) => _tables
        .SelectMany(static tables => tables)
        .Where(table => table.Set == from.Set && table.Value.Items.Count == 1)
        .Select(table => table.Value.Items[0].Find(column)?.Text)
        .FirstOrDefault(static text => text is not null);

    /// <summary>The values of an enum by name and number, or the constants of a class.</summary>
    private static IEnumerable<string> FindValues(Type values) => values.IsEnum
        ? Enum.GetNames(values).Concat(Enum.GetValuesAsUnderlyingType(values).Cast<object>().Select(static number => $"{number}"))
        : values.GetFields(BindingFlags.Public | BindingFlags.Static).Where(static field => field.IsLiteral).Select(static field => $"{field.GetRawConstantValue()}");

    /// <summary>Some tables lie in others. What has no rows is known by its names.</summary>
    private static IEnumerable<WrittenTable> WithInner(WrittenTable table)
    {
        // Each member becomes a table under its own name. Single values and lists of plain values
        // drop out here, as they have neither members nor rows with cells.
        var inner = table.Value.Members.Select(member => table with { Name = member.Name, Value = member.Value, Column = null })
            .Where(static part => part.Value.Members.Count > 0 || part.Value.Items.Any(static item => item.Members.Count > 0))
            .SelectMany(WithInner)
            .ToList();
        // A file with "levels" and "foods" is replaced by these two tables. If no part has rows,
        // the outer table stays beside its parts, so that the names of its members can be found.
        return inner.Exists(static part => part.Value.Items.Count > 0) ? inner : [.. inner, table];
    }

    /// <summary>
    /// Turns "nothing was built" into "can't be known"; with an empty set each name would look
    /// wrong.
    /// </summary>
    private static IEnumerable<string>? NullIfNone(IReadOnlyCollection<string> names) => names.Count > 0 ? names : null;

    private IReadOnlySet<string>? Remember(object key, Func<IEnumerable<string>?> find)
    {
        // The set compares names letter by letter, in their exact case, and drops those found
        // twice.
        if (!_known.TryGetValue(key, out var names))
            _known[key] = names = find()?.ToHashSet();
        return names;
    }

    /// <summary>
    /// Subfolders are searched too, and a missing folder gives no files instead of an exception.
    /// </summary>
    private IEnumerable<string> FilesIn(string folder, string pattern) =>
        Path.Combine(_folders.Output, folder) is var path && Directory.Exists(path) ? Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories) : [];

    /// <summary>
    /// Only the English texts are read. A key "Shop" becomes "&amp;key.Shop", the form in which the
    /// marks for texts are written.
    /// </summary>
    private IEnumerable<string>? FindTexts() => NullIfNone(
    [
        .. FilesIn("Configs/Cooking/LocaleConfig", "locale_en.json")
            .Concat(FilesIn("Export/Configs/LocaleConfig", "locale_loading_en.json"))
            .SelectMany(static file => JsonSerializer.Deserialize(File.ReadAllBytes(file), TableSetJson.Default.ListLocaleItemConfig)!)
            .Select(static text => "&key." + text.Key),
    ]);

    /// <summary>
    /// Neither folder nor extension is part of the name.
    /// </summary>
    private IEnumerable<string>? FindSounds() =>
        NullIfNone([.. FilesIn("Export/Audios/Sound", "*").Concat(FilesIn("Audios", "*")).Select(static file => Path.GetFileNameWithoutExtension(file))]);

    /// <summary>
    /// The names come from planning the bundles anew, so they are known before any bundle is
    /// packed. Without a file of rules there is nothing to plan by, hence null.
    /// </summary>
    private IEnumerable<string>? FindBundles() => File.Exists(Path.Combine(_folders.Source, BundleRules.FileName))
        ? BundlePlan.All(_folders.Output, BundleRules.Read(_folders)).Select(static bundle => bundle.Name)
        : null;

    /// <summary>
    /// The text before the # is the beginning of a path, so "UI/Shop" also covers "UI/ShopItem". A
    /// node "Star3" is known both as "Star3" and as "Star", which lets a table name a numbered row
    /// of nodes by what they share.
    /// </summary>
    private List<string> FindNodes(string templates)
    {
        var reader = new TemplateReader(new FolderAssets(_folders.Output));
        return
        [
            .. FindTemplates().Where(path => path.StartsWith(templates, StringComparison.Ordinal))
                .SelectMany(path => reader.TryRead(path) is { } root ? NamesIn(root) : [])
                .SelectMany(static name => new[] { name, name.TrimEnd(Digits) })
                .Select(name => $"{templates}#{name}"),
        ];
    }

    /// <summary>
    /// Takes the nodes at all depths, with the root itself.
    /// </summary>
    private static IEnumerable<string> NamesIn(TemplateNode node) => node.Children.SelectMany(NamesIn).Append(node.Name);

    /// <summary>
    /// "UI/Basic/Shop.xml" becomes "UI/Basic/Shop", with forward slashes on Windows too, since the
    /// folders above are compared in that form.
    /// </summary>
    private List<string> FindTemplates() =>
        [.. TemplateFolders.SelectMany(folder => FilesIn(folder, "*.xml")).Select(file => Path.ChangeExtension(Path.GetRelativePath(_folders.Output, file), null).Replace('\\', '/'))];

    private List<string> FindTemplates(string[] folders) =>
        [.. FindTemplates().SelectMany(path => folders.Where(path.StartsWith).Select(folder => path[folder.Length..]))];

    /// <summary>Events name steps, too, and their models need a stage.</summary>
    private IEnumerable<string> FindPopSteps()
    {
        // The stage has to stay until the activities have been made and asked for their popups.
        using var stage = new Stage(new StageOptions { Assets = new FolderAssets(_folders.Output), Seed = 0 });
        // Collected at once: a lazy query would run only in Remember, when the stage is already
        // disposed.
        return [.. PopUIManager.StepNames, .. new ActivityList().All.SelectMany(static activity => activity.Popups.Keys)];
    }

    /// <summary>In its sheet, a level is called "4-1"; elsewhere by its id.</summary>
    private IEnumerable<string> FindLevels() =>
        from table in _tables["levels"]
        from row in table.Value.Items
        let name = row.Find("level")?.Text?.Split('-') ?? []
        where name.Length == 2
        select $"{FindFact("map", table)}{name[0].PadLeft(2, '0')}{name[1]}";

    /// <summary>
    /// Foods and dishes share one set of ids.
    /// </summary>
    private IEnumerable<string> FindFoods() =>
        _tables["foods"].Concat(_tables["dishes"]).SelectMany(static table => NamesOf(table.Value, "id"));

    /// <summary>
    /// A row with area 20 and 3 places stands for the devices 20, 21 and 22. Places that are
    /// missing or no number count as one, and a row whose area is no number is left out.
    /// </summary>
    private IEnumerable<string> FindDevices() =>
        from table in _tables["cookers"].Concat(_tables["plates"]).Concat(_tables["sources"]).Concat(_tables["slots"])
        from row in table.Value.Items
        where int.TryParse(row.Find("area")?.Text, CultureInfo.InvariantCulture, out _)
        from place in Enumerable.Range(0, int.TryParse(row.Find("places")?.Text, CultureInfo.InvariantCulture, out var places) ? places : 1)
        select $"{int.Parse(row.Find("area")!.Text!, CultureInfo.InvariantCulture) + place}";

    /// <summary>
    /// The result depends on the set of the asking table, which is therefore part of the key in
    /// Find.
    /// </summary>
    private IEnumerable<string> FindRows(RowAttribute row, WrittenTable from)
    {
        // "home/rooms" means the table "rooms" of the set "home". Without a slash the set of the
        // asking table is meant.
        var (set, name) = row.Table.Split('/') is [var folder, var table] ? (folder, table) : (from.Set, row.Table);
        // The name may be a pattern, so several tables can match; the copy is needed because some
        // may be removed next.
        var found = _tables.Where(tables => FileSystemName.MatchesSimpleExpression(name, tables.Key, ignoreCase: true)).SelectMany(static tables => tables).ToList();
        // Tables of the wanted set win. Only when it has none that match do those of all other
        // sets count.
        if (found.Exists(table => table.Set == set))
            found.RemoveAll(table => table.Set != set);
        return found.SelectMany(table => NamesOf(table.Value, row.Column));
    }

    /// <summary>
    /// A table with members, such as one keyed by id, is known by their names, whatever the column.
    /// Otherwise each row gives its cell in that column, or its first cell when the column is
    /// empty; rows without such a text are passed over.
    /// </summary>
    private static IEnumerable<string> NamesOf(Written table, string column) => table.Members.Count > 0
        ? table.Members.Select(static member => member.Name)
        : table.Items
            .Select(row => column.Length > 0 ? row.Find(column) : row.Members.Count > 0 ? row.Members[0].Value : null)
            .Select(static cell => cell?.Text)
            .OfType<string>();
}
