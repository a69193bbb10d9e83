using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>Templates by path. A file with a mistake is reported and counts as missing; the program goes on.</summary>
public sealed class TemplateLibrary
{
    private readonly Stage _stage;
    private readonly Dictionary<string, Template> _templates = new(StringComparer.OrdinalIgnoreCase);
    private TemplateReader? _reader;

    internal TemplateLibrary(Stage stage) => _stage = stage;

    public Template? Find(string path)
    {
        if (_templates.TryGetValue(path, out var known))
            return known;
        _reader ??= new TemplateReader(_stage.Assets.Source);
        try
        {
            if (_reader.Read(path) is not { } template)
                return null;
            _templates.Add(path, template);
            return template;
        }
        catch (TemplateException mistake)
        {
            _stage.Log.Error(mistake.Message);
            return null;
        }
    }

    /// <summary>Makes the objects of a template; null, with a line in the log, when there is none.</summary>
    public SceneObject? Make(string path, SceneObject? parent = null)
    {
        if (Find(path) is not { } template)
        {
            _stage.Log.Missing("template", path, parent?.PathInTree());
            return null;
        }

        try
        {
            return template.Make(parent);
        }
        catch (TemplateException mistake)
        {
            _stage.Log.Error(mistake.Message);
            return null;
        }
    }

    /// <summary>Reads files anew from now on, as after an update.</summary>
    public void Forget()
    {
        _templates.Clear();
        _reader = null;
    }
}
