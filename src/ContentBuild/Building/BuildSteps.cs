/*
 * Holds the steps that Builder plans when it is run with only folders and a log. Their order does
 * not set the order of work, since Builder sorts changed jobs by pictures and runs them in
 * parallel.
 */
using Quillo.ContentBuild.Atlases;
using Quillo.ContentBuild.Audio;
using Quillo.ContentBuild.Films;
using Quillo.ContentBuild.Fonts;
using Quillo.ContentBuild.Rooms;
using Quillo.ContentBuild.Settings;
using Quillo.ContentBuild.Tables;
using Quillo.ContentBuild.Templates;
using Quillo.ContentBuild.Texts;

namespace Quillo.ContentBuild.Building;

/// <summary>All that a build does.</summary>
public static class BuildSteps
{
    public static IReadOnlyList<IBuildStep> All { get; } =
    [
        new AtlasStep(),
        new FontStep(),
        new TableStep(),
        new TextStep(),
        new TemplateStep(),
        new AudioStep(),
        new FilmStep(),
        new SettingsStep(),
        new RoomStep(),
    ];
}
