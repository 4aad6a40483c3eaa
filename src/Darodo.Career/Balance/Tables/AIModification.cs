namespace Darodo.Career;

/// <summary>The computer drivers' presets.</summary>
public sealed partial class AIModification : BalanceTable<AIModification>
{
    const string FileName = "ai2.json";

    public AISettings[] settings = [];

    public override void Init()
    {
        try
        {
            settings = TableFile.Read(FileName)["ai"].Rows(AISettings.Read);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.Log("Problem reading /" + FileName);
            settings = [];
        }
    }

    /// <summary>An unknown name gives the first preset; an empty table gives the defaults.</summary>
    public AISettings LoadAISettings(string aiPresetName) =>
        Named(aiPresetName) ?? settings.FirstOrDefault() ?? new();

    public bool PresetAvailable(string aiPresetName) => Named(aiPresetName) != null;

    AISettings? Named(string name) =>
        settings.FirstOrDefault(preset => name.Equals(preset.presetName, StringComparison.OrdinalIgnoreCase));

    /// <summary>How hard the computer drivers of a race push, and how eagerly they shoot.</summary>
    public sealed class AISettings
    {
        public string? presetName = "aisettings";

        // Factors on the motor's power for the slow, middle and fast groups: at best, and when far ahead.
        public float sgSkillMax = 0.8f;
        public float mgSkillMax = 1.2f;
        public float fgSkillMax = 1.5f;
        public float sgSkillMin = 0.3f;
        public float mgSkillMin = 0.5f;
        public float fgSkillMin = 0.6f;

        // Metres behind the player at which each group gets the catch-up boost.
        public float sgCheatDistance = 80;
        public float mgCheatDistance = 75;
        public float fgCheatDistance = 50;
        public float additionalCheatSkill = 1;

        // Metres ahead of the player over which a car eases off, and how many more for each faster group.
        public float coolDownDistance = 100;
        public float distBtwnGroups = 60;
        public float extraVelo = 10; // m/s of the boost

        // The chance, in percent, that a driver uses each weapon when it could.
        public int machinegunagr = 50;
        public int missleagr = 50;
        public int mortaragr = 50;
        public int laseragr = 50;
        public int minesagr = 50;
        public int funnybombsagr = 50;
        public int exploderagr = 50;
        public int draingunagr = 50;
        public int oilagr = 50;

        public static AISettings Read(Json row) =>
            new()
            {
                presetName = row["presetname"].TextOrNull,
                sgSkillMax = row["sgskillmax"].Float,
                mgSkillMax = row["mgskillmax"].Float,
                fgSkillMax = row["fgskillmax"].Float,
                sgSkillMin = row["sgskillmin"].Float,
                mgSkillMin = row["mgskillmin"].Float,
                fgSkillMin = row["fgskillmin"].Float,
                sgCheatDistance = row["sgcheatdistance"].Float,
                mgCheatDistance = row["mgcheatdistance"].Float,
                fgCheatDistance = row["fgcheatdistance"].Float,
                additionalCheatSkill = row["additionalcheatskill"].Float,
                coolDownDistance = row["cooldowndistance"].Float,
                distBtwnGroups = row["distbtwngroups"].Float,
                extraVelo = row["extravelo"].Float,
                machinegunagr = row["machinegunagr"].Int,
                missleagr = row["missleagr"].Int,
                mortaragr = row["mortaragr"].Int,
                laseragr = row["laseragr"].Int,
                minesagr = row["minesagr"].Int,
                funnybombsagr = row["funnybombsagr"].Int,
                exploderagr = row["exploderagr"].Int,
                draingunagr = row["draingunagr"].Int,
                oilagr = row["oilagr"].Int,
            };

        /// <summary>None for a weapon that the presets do not cover.</summary>
        public int? AggressionWith(WeaponType weapon) =>
            weapon switch
            {
                WeaponType.Machinegun => machinegunagr,
                WeaponType.Mortar => mortaragr,
                WeaponType.Electrogun => laseragr,
                WeaponType.Mine => minesagr,
                WeaponType.Plasmaball => exploderagr,
                WeaponType.DrainGun => draingunagr,
                WeaponType.RocketLauncher => missleagr,
                WeaponType.Funnybombs => funnybombsagr,
                WeaponType.Oil => oilagr,
                _ => null,
            };

        public void Assign(AISettings src)
        {
            presetName = src.presetName;
            sgSkillMax = src.sgSkillMax;
            mgSkillMax = src.mgSkillMax;
            fgSkillMax = src.fgSkillMax;
            sgSkillMin = src.sgSkillMin;
            mgSkillMin = src.mgSkillMin;
            fgSkillMin = src.fgSkillMin;
            sgCheatDistance = src.sgCheatDistance;
            mgCheatDistance = src.mgCheatDistance;
            fgCheatDistance = src.fgCheatDistance;
            additionalCheatSkill = src.additionalCheatSkill;
            coolDownDistance = src.coolDownDistance;
            distBtwnGroups = src.distBtwnGroups;
            extraVelo = src.extraVelo;
            machinegunagr = src.machinegunagr;
            missleagr = src.missleagr;
            mortaragr = src.mortaragr;
            laseragr = src.laseragr;
            minesagr = src.minesagr;
            funnybombsagr = src.funnybombsagr;
            exploderagr = src.exploderagr;
            draingunagr = src.draingunagr;
            oilagr = src.oilagr;
        }
    }
}
