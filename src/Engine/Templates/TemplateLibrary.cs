using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>Templates by path. A file with a mistake is reported and counts as missing; the program goes on.</summary>
public sealed class TemplateLibrary
{
    private readonly Stage _stage;
    private readonly Dictionary<string, Template> _templates = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, ClipSet> _clips = new(StringComparer.OrdinalIgnoreCase);
    private TemplateReader? _reader;

    internal TemplateLibrary(Stage stage) => _stage = stage;

    public Template? Find(string path) => Find(path, _templates, Read);

    /// <summary>The clips of a file that holds nothing else, for objects that get theirs from code.</summary>
    public ClipSet? FindClips(string path) => Find(path, _clips, static (path, reader) => reader.ReadClips(path));

    /// <summary>Makes the objects of a template; null, with a line in the log, when there is none.</summary>
    public SceneObject? Make(string path, SceneObject? parent = null)
    {
        if (Find(path) is not { } template)
        {
            // What is wrong with a file that is there was said already.
            if (!_stage.Assets.Contains(path + TemplateReader.Ending))
                _stage.Log.Missing("template", path, parent?.PathInTree());
            return null;
        }

        try
        {
            return template.Make(parent);
        }
        catch (TemplateException mistake)
        {
            _stage.Log.Broken(mistake.Message);
            return null;
        }
    }

    /// <summary>Reads files anew from now on, as after an update.</summary>
    public void Forget()
    {
        _templates.Clear();
        _clips.Clear();
        _reader = null;
    }

    /// <summary>Reads the files of one folder anew.</summary>
    public void Forget(string folder)
    {
        Forget(folder, _templates);
        Forget(folder, _clips);
    }

    private static void Forget<T>(string folder, Dictionary<string, T> known)
    {
        foreach (var path in known.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)).ToArray())
            known.Remove(path);
    }

    private T? Find<T>(string path, Dictionary<string, T> known, Func<string, TemplateReader, T?> read)
        where T : class
    {
        if (known.TryGetValue(path, out var found))
            return found;
        try
        {
            found = read(path, _reader ??= new TemplateReader(_stage.Assets));
            if (found is not null)
                known.Add(path, found);
            return found;
        }
        catch (TemplateException mistake)
        {
            _stage.Log.Broken(mistake.Message);
            return null;
        }
    }

    private Template? Read(string path, TemplateReader reader)
    {
        var template = reader.Read(path);
        if (template is not null)
        {
            foreach (var problem in ClipCheck.Problems(template.Root))
                _stage.Log.Broken(problem);
        }

        return template;
    }
}
