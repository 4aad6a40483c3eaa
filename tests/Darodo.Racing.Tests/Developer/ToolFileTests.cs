/*
 * Exercises tools that work on files: car records as XML, engine sound settings, property lists,
 * font offsets, recorded road points and the revision stamp, along with a report of textures in
 * use. The file tests prepare their input under the test's home folder through PathOf, run a tool,
 * and compare the text, the objects or the logged errors that come out. A tool that can't finish
 * has to report it and leave the earlier data as it was.
 */
using System.Text;

namespace Darodo.Racing.Tests.Developer;

public sealed class ToolFileTests : GameTest
{
    readonly XMLSaveLoad files = new();

    string Folder => Home + "/";

    [Fact]
    public void A_tuning_record_round_trips_and_missing_elements_are_defaults()
    {
        var record = new CarData { _maxSpeed = 77 };
        record._suspencion._radius = 0.41f;
        files.Save(record, Folder, "car.xml");
        // ReadAllText would swallow the byte order mark that the pattern asks for, so the bytes
        // are decoded here.
        string text = Encoding.UTF8.GetString(File.ReadAllBytes(PathOf("car.xml")));
        Assert.Matches(
            "^\uFEFF<.xml.*><_forwWheelFricGrip><grip>1000</grip>.*<Auto_ABS_TC_ESP>true</Auto_ABS_TC_ESP></CarData>$",
            text
        );
        // Writing the loaded record again and comparing the text covers the whole file without a
        // field-by-field check.
        Assert.Equal(text, XMLSaveLoad.SerializeObject(files.LoadXML(Folder, "car.xml")!));

        var sparse = XMLSaveLoad.DeserializeObject("<CarData><other/><_mass>5</_mass></CarData>")!;
        Assert.Equal((5, 100, 9000), (sparse._mass, sparse._maxSpeed, sparse._suspencion._spring));
    }

    [Fact]
    public void Malformed_files_and_unsafe_names_are_reported_and_lose_nothing()
    {
        var window = new Node("Garage").Add(
            new CarModification
            {
                _carData = new() { _mass = 9 },
                _fileName = "car",
            }
        );
        File.WriteAllText(PathOf("car.xml"), "<CarData><_mass>");
        window.loadCarDataSavedProprietes();
        Assert.Equal((9, false), (window._carData._mass, window.isClose));

        // The name leads out of the inner folder to the broken car.xml, which has to stay as it
        // is.
        files.Save(new(), PathOf("inner") + "/", "../car.xml");
        // A folder under the temporary name blocks the write before the target is touched.
        Directory.CreateDirectory(PathOf("car.xml" + AtomicFile.TemporarySuffix));
        files.Save(new(), Folder, "car.xml");
        Assert.Equal("<CarData><_mass>", File.ReadAllText(PathOf("car.xml")));

        File.WriteAllText(PathOf(EngineSoundSettingsController.engineSoundSettingsFile), "<plist>");
        window.Node.Add<EngineSoundModification>().f_btnCancel();
        Run(2);
        Assert.Equal(
            "<plist>",
            File.ReadAllText(PathOf(EngineSoundSettingsController.engineSoundSettingsFile))
        );
        // One error each for the broken record, the name that leaves its folder, the blocked write
        // and the broken sound list.
        Assert.Equal(4, TakeErrors().Length);
    }

    [Fact]
    public void Engine_sound_defaults_outlast_a_reopening_and_the_windows_fill_a_touch_screen()
    {
        var car = EngineSoundModification.GarageCar;
        var earlier = new EngineSoundSettingsController();
        for (int id = 0; id <= (int)car; id++)
            earlier.SetEngineSoundSettings(
                new()
                {
                    carID = id,
                    carName = $"{id}",
                    GearCount = 3,
                }
            );
        GlobalClass.hasTouchScreen = true;
        var window = new Node("Garage").Add(
            new EngineSoundModification { windowRect = new(-700, -400, 350, 900) }
        );
        window.f_btnCancel();
        RunFrames(2);
        Assert.Equal(3, window.settings!.GearCount);

        var button = Gui.Controls.Single(control => control.Caption == "Default").Point;
        // The window was placed at -700, off the screen, but the button is expected 165 units from
        // the left on a screen 1024 units wide: at 2048 pixels that is 330.
        Assert.Equal((10 + 155) * Screen.Width / 1024f, button.X, 1f);
        InputFeed.MovePointer(button);
        RunFrames();
        InputFeed.Tap(Key.MouseLeft);
        RunFrames(2);
        // The first call closes the window and the second opens it again, and the 7 set by the
        // Default button has to outlast that.
        window.f_btnCancel();
        window.f_btnCancel();

        Assert.Equal(7, window.settings.GearCount);
    }

    [Fact]
    public void A_shipped_property_list_is_logged_and_shipped_paths_are_shortened()
    {
        ShippedFolder.location = PathOf("Assets");
        AtomicFile.Write(
            PathOf("Assets/SettingsFiles/carphysics_settings.plist"),
            "<plist><dict><key>grip</key><real>1.5</real></dict></plist>"
        );

        CarModification.loadPlist();

        Assert.EndsWith("grip: 1.5", Assert.Single(Logged));
        // A path inside the shipped folder is cut to start at Assets; another one stays whole.
        Assert.Equal(
            ("Assets/a.png", "/b/a.png"),
            (BinaryData.CutFile(PathOf("Assets/a.png")), BinaryData.CutFile("/b/a.png"))
        );
    }

    [Fact]
    public void A_click_shifts_each_font_offset_once()
    {
        var shifter = new ChangeOffset
        {
            text_source = "xoffset=4 xoffset=8 yoffset=3 ",
            resultPath = PathOf("font"),
        };

        Pointer.Click(new Node("Button").With(shifter));

        // Each x loses 4 and the y loses 13. Replacing number by number over the whole text would
        // turn 8 into 4 and then that 4 into 0.
        Assert.Equal("xoffset=0 xoffset=4 yoffset=-10 ", File.ReadAllText(PathOf("font")));
    }

    [Fact]
    public void Road_points_round_trip_and_other_files_are_refused()
    {
        // A missing file counts as an empty run, unlike a file with foreign content, which throws
        // below.
        Assert.Empty(TempFileReader.Deserialize(PathOf("run")));
        List<RoadPoint> run =
        [
            new()
            {
                distance = 1,
                speed = 2,
                deviation = -3,
            },
            new() { distance = 4 },
        ];
        TempFileReader.Serialize(PathOf("run"), run);
        Assert.Equal(run, TempFileReader.Deserialize(PathOf("run")));

        File.WriteAllText(PathOf("run"), "other");
        Assert.Throws<InvalidDataException>(() => TempFileReader.Deserialize(PathOf("run")));
        Assert.Throws<InvalidDataException>(() => BinaryData.Loader(PathOf("run")));
    }

    [Fact]
    public void The_newest_revision_is_stamped_into_both_versions()
    {
        static string Source(int build) =>
            $"// é\n[assembly: AssemblyVersion(\"1.2.3.{build}\")]\n[assembly: AssemblyFileVersion(\"4.5.6.{build}\")]";

        File.WriteAllText(PathOf("Info.cs"), Source(0));
        Assert.False(SvnTool.UpdateAssemblyInfo(Home, PathOf("Info.cs")));
        // Revisions are compared as numbers, so 120 beats 9, and the last one is beyond the range
        // of an int and is passed over.
        File.WriteAllText(PathOf("wc.db"), "/!svn/ver/9/ /!svn/ver/120/ /!svn/ver/99999999999/");
        Assert.True(SvnTool.UpdateAssemblyInfo(Home, PathOf("Info.cs")));
        Assert.Equal(Source(120), File.ReadAllText(PathOf("Info.cs")));
    }

    [Fact]
    public void A_texture_shared_by_two_objects_is_listed_once()
    {
        var material = new Material(Shader.Lit) { Texture = new(4, 2) { Name = "Rust" } };
        Primitives.Cube(Primitives.Ball(new Node("Things"), material), material).Add<ShowActiveTextures>();
        RunFrames();
        Assert.Contains("LOADED: Rust[]  4 x 2", Assert.Single(TakeErrors()));
    }
}
