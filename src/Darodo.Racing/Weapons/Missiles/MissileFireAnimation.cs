namespace Darodo.Racing;

/// <summary>Flashes a launcher's tubes one after another, in an order drawn once.</summary>
public sealed class MissileFireAnimation : Component
{
    public List<SpriteSheet> backFire = [];
    public float timeToShowBack = 0.2f;
    public float timeBetweenShow;

    readonly List<int> randomList = [];

    public int numberOfRockets => backFire.Count;

    public void AnimateRandom() => SimpleAnimation();

    public void SimpleAnimation() => StartRoutine(FlashAll());

    public void ShowBack(int index) => StartRoutine(Flash(backFire[randomList[index]]));

    protected override void OnCreated()
    {
        HideAll();
        randomList.AddRange(Enumerable.Range(0, numberOfRockets));
        // The last tube always fires last.
        for (int i = 0; i < randomList.Count - 2; i++)
        {
            int other = Rng.Int(i, randomList.Count - 1);
            (randomList[i], randomList[other]) = (randomList[other], randomList[i]);
        }
    }

    /// <summary>A weapon that is put away mid-flash loses the routine that would have hidden the flash.</summary>
    protected override void OnDisabled() => HideAll();

    IEnumerable<Wait> FlashAll()
    {
        for (int index = 0; index < randomList.Count; index++)
        {
            ShowBack(index);
            yield return Wait.Seconds(timeBetweenShow);
        }
    }

    IEnumerable<Wait> Flash(SpriteSheet sheet)
    {
        sheet.PlayOnce();
        sheet.Node.Get<Renderer>()?.Enabled = true;
        yield return Wait.Seconds(timeToShowBack);
        Hide(sheet);
    }

    void HideAll() => backFire.ForEach(Hide);

    static void Hide(SpriteSheet sheet)
    {
        sheet.Node.Get<Renderer>()?.Enabled = false;
        sheet.isAnimate = false;
    }
}
