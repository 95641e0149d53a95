/**
 * Words the page where a customer allows or refuses another application's access to accounts or a
 * payment. The {validUntilDate} slot in validUntil has no "until" of its own; the date text
 * supplies such a phrase, so filling the slot with a bare date would break the sentence. Both kept
 * and unsafe say the answer was saved, but unsafe tells the customer to close the page because the
 * way back is not secure.
 */
export const translations = () => ({
  "authorize-consent": {
    heading: { AccountConsentAuthorization: "تفويض الموافقة", PaymentConsentAuthorization: "تأكيد حساب الدفع" },
    ConsentAuthorization: {
      Selectandconfirmaccounts: "اختر الحسابات التي تُشارَك معلوماتها مع {touchPointName} وأكّدها.",
      SelectDebitorAccount: "اختر الحساب المراد الدفع منه:",
      selectDetail: "تحقق من صحة التفاصيل أدناه.",
    },
    amount: "المبلغ",
    validUntil: "ملاحظة: سيصل {touchPointName} إلى معلوماتك من الحسابات المحددة {validUntilDate}",
    date: "حتى: {date}.",
    askedBy: "الجهة الطالبة",
    merchantName: "اسم التاجر",
    paymentReference: "مرجع الدفعة",
    sortCode: "رمز الفرز",
    accountValue: "{accountType} | {accountNumber}",
    grant: "السماح",
    refuse: "رفض",
    incomplete: "لم يبيّن التطبيق الذي أحالك إلى هنا ما يطلبه. عُد إليه وابدأ من جديد.",
    application: "التطبيق الذي أحالك إلى هنا",
    kept: "حُفظ ردك. يمكنك إغلاق هذه الصفحة والعودة إلى التطبيق.",
    unsafe: "حُفظ ردك، لكن طريق العودة إلى التطبيق غير آمن. يمكنك إغلاق هذه الصفحة.",
  },
});
