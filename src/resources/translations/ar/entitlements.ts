/**
 * Returns the Arabic texts for maintaining enterprise roles and the child roles mapped to them.
 * The message group covers the delete question and invalid names or descriptions, while errors
 * covers a child role that is mapped already.
 */
export const translations = () => ({
  "enterprise-role": {
    header: "إدارة الأدوار المؤسسية",
    transactionName: "الدور المؤسسي",
    roleDetails: "تفاصيل الدور المؤسسي",
    fieldname: { roleName: "اسم الدور", roleDescription: "وصف الدور", childRoles: "الأدوار المؤسسية الفرعية" },
    headers: { addAnother: "إضافة دور فرعي آخر", mappedChildRoles: "الأدوار الفرعية المرتبطة" },
    message: {
      deleteRoleMessage: "هل تريد بالتأكيد حذف هذا الدور؟",
      invalidRoleName: "أدخل اسم دور صحيحًا",
      invalidRoleDescription: "أدخل وصف دور صحيحًا",
    },
    errors: { chidlRoleAlreadyExists: "هذا الدور الفرعي مرتبط بالفعل." },
    buttons: { delete: "حذف" },
  },
});
