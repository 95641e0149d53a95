/**
 * Arabic texts for looking up and editing the system's error messages. The group "new" has its own
 * Code and Message labels, worded more generally than the outer ones, which speak of an error code
 * and an error message.
 */
export const translations = () => ({
  "application-message": {
    componentHeader: "إدارة الرسائل",
    new: { header: "رسالة التطبيق", review: "مراجعة إنشاء رسالة التطبيق", Code: "الرمز", Message: "الرسالة", Locale: "اللغة" },
    Code: "رمز الخطأ",
    Message: "رسالة الخطأ",
    SummaryText: "نص الملخص",
    Locale: "اللغة",
    ApplicationMessageList: "قائمة إدارة الرسائل",
    noRecordFound: "لا يوجد سجل كهذا.",
    reviewHeader: "بدأت طلب إدارة الرسائل. راجع التفاصيل قبل التأكيد!",
    helpDescription: "تتيح لك هذه الوظيفة الاستعلام عن رسائل الخطأ المعرّفة في النظام. يمكنك أيضًا تعديل نص رمز رسالة بلغة معيّنة.",
  },
});
