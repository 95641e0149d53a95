/**
 * Supplies Arabic texts for maintaining user segments. Code and name each have a label and a
 * separate Error text for invalid input. Enabled and Disabled are the values shown for
 * SegmentStatus. The review heading depends on the action, with one wording for creating and
 * another for updating.
 */
export const translations = () => ({
  segments: {
    SegmentDefinition: {
      header: "إدارة شرائح المستخدمين",
      SegmentCode: "رمز الشريحة",
      SegmentCodeError: "أدخل رمز شريحة صحيحًا.",
      SegmentName: "اسم الشريحة",
      SegmentNameError: "أدخل اسم شريحة صحيحًا.",
      UserType: "نوع المستخدم",
      SegmentStatus: "الحالة",
      AllowedApplicationRoles: "أدوار التطبيق المسموح بها",
      limitHeader: "الحدود",
      limitsEntityLevelConf: "الحدود - الإعداد على مستوى الكيان",
      searchResults: "نتائج البحث",
      Enabled: "مفعّل",
      Disabled: "معطّل",
      confirmScreenheaderCreate: "بدأت طلب إنشاء شريحة مستخدمين. راجع التفاصيل قبل التأكيد.",
      confirmScreenheaderEdit: "بدأت طلب تحديث شريحة مستخدمين. راجع التفاصيل قبل التأكيد.",
      noLimitsAssigned: "لم تُعيّن أي حزم حدود.",
    },
  },
});
