/**
 * Returns the Arabic texts for choosing, by user type, which personal and contact details a
 * profile shows and whether they can be modified.
 */
export const translations = () => ({
  "user-profile-maintenance": {
    userProfileMaintenance: "إدارة الملف الشخصي للمستخدم",
    personalInfo: "المعلومات الشخصية",
    contactInfo: "معلومات الاتصال",
    notMaintained: "لم تنشئ أي إعداد بعد",
    reviewHeader: "بدأت طلب إدارة الملف الشخصي للمستخدم. راجع التفاصيل قبل التأكيد.",
    userType: "نوع المستخدم",
    create: "إنشاء",
    details: "التفاصيل التي تظهر في الملف الشخصي للمستخدم",
    userDetails: "تفاصيل المستخدم",
    modificationAllowed: "التعديل مسموح",
  },
});
