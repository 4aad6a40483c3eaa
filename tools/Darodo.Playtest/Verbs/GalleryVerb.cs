/*
 * Shoots picture sets in one of two modes. Given a set's class name, it shoots that set in the
 * game at hand and reports how many pictures it took. Without one, it starts this same verb in a
 * subprocess for each chosen set, then makes a contact sheet of each kind's folder. Parent and
 * children get their folders from the same method, so the sheets are made only once the last child
 * has ended.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Runs every <see cref="IGallerySet"/>.</summary>
sealed class GalleryVerb()
    : Verb(
        "gallery",
        "Writes a picture of every car, track, weapon and screen, and a contact sheet of each kind"
    )
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    readonly Argument<string> folder = new("DIR");
    readonly Option<GalleryKind?> only = new("--only") { Description = "One kind of picture" };
    /// <summary>
    /// The accepted names are the discovered class names without namespace, and Run looks one up
    /// with Single, so two sets must not share a class name.
    /// </summary>
    readonly Option<string> oneSet = new Option<string>("--set")
    {
        HelpName = "CLASS",
        Description = "One set of pictures, such as CarGallery, and no contact sheet",
    }.AcceptOnlyFromAmong([.. Discovery.All<IGallerySet>().Select(NameOf)]);
    readonly Option<string> language = new Option<string>("--lang")
    {
        DefaultValueFactory = _ => "en",
    }.AcceptOnlyFromAmong("en", "ru");

    protected override IEnumerable<Symbol> Inputs => [folder, only, oneSet, language];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        string root = given.GetValue(folder)!;
        string lang = given.GetValue(language)!;
        var sets = Discovery.All<IGallerySet>();
        // Without --only, each set is compared with its own kind and so passes. With --set, --only
        // has no effect.
        report["pictures"] = given.GetValue(oneSet) is { } name
            ? Shoot(game, sets.Single(set => NameOf(set) == name), root, lang)
            : ShootAll([.. sets.Where(set => set.Kind == (given.GetValue(only) ?? set.Kind))], root, lang);
    }

    static int Shoot(Playtester game, IGallerySet set, string root, string lang)
    {
        LocalSettings.Set(
            Strings.LanguageKey,
            (int)(lang == "ru" ? LanguageType.Russian : LanguageType.English)
        );
        game.InstallData();
        var album = new Album(game, FolderOf(set.Kind, root), lang);
        set.Shoot(game, album);
        return album.Count;
    }

    static int ShootAll(IGallerySet[] sets, string root, string lang)
    {
        // The loop drives the parallel query, at most three children at a time, and ends when the
        // last one has. OfType drops the nulls of the sets that succeeded. A failure is logged
        // rather than thrown, so the other sets still get their pictures while the logged error
        // fails the verb.
        foreach (
            string failure in sets.AsParallel()
                .WithDegreeOfParallelism(3)
                .Select(set => FailureOf(set, root, lang))
                .OfType<string>()
        )
            Log.Error(failure);
        // Sets of one kind share a folder, and Distinct keeps that folder from getting its sheet
        // twice. The sheet lies beside the folder, under the same name with .png added.
        return sets.Select(set => FolderOf(set.Kind, root))
            .Distinct()
            .Sum(path => ContactSheet.Write(path, path + ".png"));
    }

    static string? FailureOf(IGallerySet set, string root, string lang)
    {
        try
        {
            Subprocess.RunVerb(["gallery", root, "--set", NameOf(set), "--lang", lang], Patience);
            return null;
        }
        catch (PlaytestFailure failure)
        {
            return failure.Message;
        }
    }

    static string NameOf(IGallerySet set) => set.GetType().Name;

    static string FolderOf(GalleryKind kind, string root) =>
        Directory.CreateDirectory(Path.Combine(root, kind.ToString().ToLowerInvariant())).FullName;
}
