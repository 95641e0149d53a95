import { bundle } from "@/resources/bundle";

/** Texts for the search for groups and for a single group. */
export const nls = bundle("admin-user-group", {
  headers: {
    userGroupMaintenance: "Administrator User Groups",
    adminUserGroupMaintenance: "Administrator User Group Maintenance",
    userGroupManagement: "User Group Management",
  },
  userGroup: {
    userGroups: "User Groups",
    groupCode: "Group Code",
    groupDescription: "Group Description",
    UserCount: "User Count",
    createUserGroup: "Create User Group",
    modifyUserGroup: "Modify User Group",
    successful: "User Group Created successfully.",
    successMessage: "User Group maintenance saved successfully.",
    editSuccess: "User Group Updated Successfully.",
    deleteUserGroup: "Delete User Group",
    title: "User Group Details",
    delete: "Delete",
    deleteQuestion: "Are you sure you want to delete this User Group?",
    linkUsers: "Add User",
    add: "Add",
    users: "Users",
    UserID: "User ID",
    UserName: "User Name",
    fullName: "Name",
    mobile: "Mobile Number",
    invalidGroupCode: "Please enter a user valid group code.",
    invalidGroupDescription: "Please enter a user valid group description.",
    confirmScreenheader: "You initiated a request for user group management. Please review details before you confirm!",
  },
  info: {
    noRecordFound: "No records found.",
    userGroupDataError: "User Group list cannot be empty. Please add at least 1 User.",
    noDescription: "Please enter either Group Code or Group Description.",
  },
});
