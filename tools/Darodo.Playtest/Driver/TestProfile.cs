namespace Darodo.Playtest;

/// <summary>A player to open the menu with.</summary>
public enum TestProfile
{
    /// <summary>Whatever the data folder holds; in a new folder, one who has still to see the intro and the menu tutorial.</summary>
    Stored,

    /// <summary>Past both tutorials and the intro, with nothing won.</summary>
    Fresh,

    /// <summary>Level 28 at event 40, with four cars and some money.</summary>
    MidCampaign,

    /// <summary>The same, with money for anything.</summary>
    Rich,

    /// <summary>As rich, with the whole campaign won.</summary>
    Finished,
}
