using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Runs every <see cref="IGallerySet"/>.</summary>
sealed class GalleryVerb() : Verb("gallery", "Writes a picture of every car, track, weapon and screen, and a contact sheet of each kind")
{
    readonly Argument<string> folder = new("DIR");
    readonly Option<GalleryKind?> only = new("--only") { Description = "One kind of picture" };
    readonly Option<string> named = new("--set") { Description = "Only the sets whose class name holds this text" };
    readonly Option<string> language = new Option<string>("--lang") { DefaultValueFactory = _ => "en" }.AcceptOnlyFromAmong("en", "ru");

    protected override IEnumerable<Symbol> Inputs => [folder, only, named, language];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        var sets = Discovery.All<IGallerySet>()
            .Where(set => set.Kind == (given.GetValue(only) ?? set.Kind))
            .Where(set => set.GetType().Name.Contains(given.GetValue(named) ?? "", StringComparison.OrdinalIgnoreCase));
        int pictures = 0;
        game.InstallData();
        foreach (var section in sets.GroupBy(set => set.Kind))
        {
            string path = Directory.CreateDirectory(Path.Combine(given.GetValue(folder)!, section.Key.ToString().ToLowerInvariant())).FullName;
            foreach (var set in section)
                set.Shoot(game, new Album(path, given.GetValue(language)!));
            pictures += ContactSheet.Write(path, path + ".png");
        }
        report["pictures"] = pictures;
    }
}
