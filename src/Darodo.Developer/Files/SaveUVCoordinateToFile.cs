namespace Darodo.Developer;

/// <summary>Writes one set of a mesh's texture coordinates to a text file, and makes it the mesh's second set.</summary>
public sealed class SaveUVCoordinateToFile : Component
{
    public string fileFolder = "";
    public Mesh? _mesh;
    public int _index_uv_coordinate = 2;

    protected override void OnStart()
    {
        Directory.CreateDirectory(fileFolder);
        var uvs = _index_uv_coordinate switch
        {
            0 => _mesh?.Uvs,
            1 or 2 => _mesh?.SecondUvs,
            _ => null,
        };
        if (uvs is null or [])
            return;
        _mesh!.SecondUvs = [.. uvs];
        AtomicFile.Write(
            $"{fileFolder}/{Node.Name}uv{_index_uv_coordinate}.txt",
            string.Concat(uvs.Select(uv => FormattableString.Invariant($"{uv.X}, {uv.Y}\n")))
        );
    }
}
