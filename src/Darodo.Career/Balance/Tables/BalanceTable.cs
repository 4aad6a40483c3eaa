namespace Darodo.Career;

/// <summary>A table that is created on first use and reads its file again whenever its flag is raised.</summary>
public abstract class BalanceTable<T>
    where T : BalanceTable<T>, new()
{
    public static T? instance;
    public static bool needsUpdate = true;

    static bool reading;

    /// <summary>A failed read leaves the flag raised, so the next access tries again.</summary>
    public static T Instance
    {
        get
        {
            instance ??= new T();
            // A read may lead back here through another table or the profile; it then gets what is filled so far.
            if (needsUpdate && !reading)
                Read(instance);
            return instance;
        }
    }

    /// <summary>Replaces the contents with those of the table's file.</summary>
    public abstract void Init();

    /// <summary>Reads the file into a spare table, which shows whether the game can be played by it.</summary>
    public static void Rehearse()
    {
        var table = new T();
        Read(table);
        table.DemandKnownNames();
    }

    /// <summary>Throws when the table names something that the game does not have.</summary>
    protected virtual void DemandKnownNames() { }

    static void Read(T table)
    {
        reading = true;
        try
        {
            table.Init();
            if (table == instance)
                needsUpdate = false;
        }
        finally
        {
            reading = false;
        }
    }
}
