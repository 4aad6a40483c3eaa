/*
 * Checks how AudioFactory numbers sounds, lends them out from capped pools, and keeps their volume
 * and position up to date. Names are turned into ids first, and the ids then select a pool. Kept,
 * temporary and pooled sounds differ in who may reuse or remove them.
 */
namespace Darodo.Racing.Tests.Presentation.Sound;

public sealed class AudioFactoryTests : GameTest
{
    /// <summary>
    /// Asks for the instance anew at each use, so that a test goes on with the current one after a
    /// scene change.
    /// </summary>
    static AudioFactory Pool => AudioFactory.Instance;

    [Fact]
    public void Ids_go_by_first_request_ignore_case_and_start_again_in_a_new_scene()
    {
        Assert.Equal([0, 1, 0, -1], ((string[])["TIMER", "ELIM", "timer", "NO_SUCH"]).Select(Pool.GetSoundID));
        Assert.Null(Pool.GetData(-1, temporary: true));
        // Ids 0 and 1 are taken, so 2 is the first that belongs to no sound yet.
        Assert.Null(Pool.GetDataFromHeap(2));

        Scene.Load(new Scene(99, "Empty", () => { }));
        RunFrames();
        Assert.Equal(0, Pool.GetSoundID("ELIM"));
    }

    [Fact]
    public void A_capped_pool_drops_requests_until_a_sound_is_silent_and_unattached()
    {
        int id = Pool.GetSoundID("CONE_DRP");
        Pool.SetHeapSize(id, 2);
        // This sound is never played, but being attached to the car keeps it from being lent
        // again. With the other one playing, both places are taken and the third request gets
        // null.
        Pool.GetDataFromHeap(id)!.SetParent(new Node("Car"));
        var playing = Pool.GetDataFromHeap(id)!;
        playing.Play(Vector3.One);
        Assert.Null(Pool.GetDataFromHeap(id));

        Run(1);
        Assert.Same(playing, Pool.GetDataFromHeap(id));
    }

    [Fact]
    public void Volume_changes_reach_kept_sounds_but_not_temporary_ones_which_remove_themselves()
    {
        UserSettings.Instance.SoundVolume = 0.5f;
        var kept = Pool.GetData("TIMER", temporary: false, out int id)!;
        var once = Pool.GetData(id, temporary: true)!;
        // Leaves a destroyed sound behind, which the volume update must cope with.
        Pool.GetData(id, temporary: false)!.Node.DestroyNow();
        float half = VolumeOf(kept);

        // 1.5 counts as 1: from 0.5 the volume doubles and does not triple.
        Pool.UpdateVolume(1.5f);
        Assert.Equal((2 * half, half), (VolumeOf(kept), VolumeOf(once)));

        kept.Play();
        once.Play();
        Run(1);
        Assert.Equal((true, false), (kept.IsAlive(), once.IsAlive()));
    }

    [Fact]
    public void A_sound_follows_its_owner_and_plays_on_where_the_owner_was_destroyed()
    {
        var shell = new Node("Shell");
        var whistle = Pool.GetDataFromHeap("MT_ACT", out _)!;
        whistle.Play(shell, follow: true);
        shell.Position = new(1, 2, 3);
        RunFrames();
        // No frame runs between this move and the destruction, so the sound stays at the last
        // place it followed to, (1, 2, 3).
        shell.Position = new(9, 9, 9);
        shell.DestroyNow();
        Run(0.2f);

        Assert.True(whistle.IsPlaying());
        Assert.Equal(new Vector3(1, 2, 3), whistle.Node.Position);
    }

    static float VolumeOf(AudioController sound) => sound.Node.Require<SoundSource>().Volume;
}
