/**
 * Returns the Arabic texts for mapping user groups to subjects. Creating and editing have separate
 * review headers, and two messages state minimums: one search criterion before a search, and one
 * subject in a mapping.
 */
export const translations = () => ({
  "user-group-subject-map": {
    pageTitle: { userGroupSubjectMap: "ربط مجموعات المستخدمين بالمواضيع" },
    fieldname: {
      mappingCode: "رمز الربط",
      mappingDesc: "وصف الربط",
      groupCode: "رمز المجموعة",
      select: "اختيار",
      subject: "المواضيع",
      mapAllSubjects: "كل المواضيع",
      mappingDetails: "تفاصيل الربط",
      addReviewHeaderMsg: "بدأت طلب إنشاء ربط مجموعة مستخدمين بمواضيع. راجع التفاصيل قبل التأكيد!",
      editReviewHeaderMsg: "بدأت طلب تعديل ربط مجموعة مستخدمين بمواضيع. راجع التفاصيل قبل التأكيد!",
    },
    headers: { transactionName: "ربط مجموعات المستخدمين بالمواضيع" },
    info: { inputRequired: "أدخل معيار بحث واحدًا على الأقل." },
    error: { subjectMap: "اختر موضوعًا واحدًا على الأقل" },
  },
});
