namespace Darodo.Menus;

/// <summary>A window in which the record of the car in the garage is edited.</summary>
public interface ICarRecordWindow
{
    void ResetNewCar(string fileName);
    void loadCarDataSavedProprietes();
    void f_btnCancel();
}
