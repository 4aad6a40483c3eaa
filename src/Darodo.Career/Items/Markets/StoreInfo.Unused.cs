namespace Darodo.Career;

public sealed partial class StoreInfo
{
    // Never raised: the platform's store gives its prices as numbers.
    public static event Action? priceParseOkay
    {
        add { }
        remove { }
    }

    public static event Action? priceParseException
    {
        add { }
        remove { }
    }
}
