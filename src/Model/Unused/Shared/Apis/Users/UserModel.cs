/*
 * Gives user models a type of their own without adding members.
 */
namespace Orvane.Model.Shared.Apis.Users;

public class UserModel : BaseModel;
