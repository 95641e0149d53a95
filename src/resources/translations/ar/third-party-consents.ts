/**
 * Returns the Arabic texts for granting and revoking the access of third-party applications to
 * accounts, grouped into labels and messages. Of these, accountNumber alone is a pattern: it joins
 * an account's number and type with a hyphen, so their order is decided here. The names in its
 * braces must stay as they are.
 */
export const translations = () => ({
  "third-party-consents": {
    labels: {
      applicationAccess: "وصول التطبيقات",
      revoked: "ملغى",
      granted: "ممنوح",
      mapAllTransactions: "ربط كل العمليات",
      createThirdPartyConsent: "إنشاء موافقة لجهة خارجية",
      updateThirdPartyConsent: "تحديث موافقة لجهة خارجية",
      headerName: "موافقات الجهات الخارجية",
      currentAndSavings: "الحسابات الجارية والتوفير",
      termDeposits: "الودائع لأجل",
      loan: "القروض",
      confirmMessage: "طلبت إعداد موافقات الجهات الخارجية. راجع التفاصيل قبل التأكيد.",
      statusLabel: "الحالة",
      message: "رسالة",
      noAccountsMessage: "لا توجد حسابات متاحة.",
      accessPointNotAvailable: "ليست لديك تطبيقات جهات خارجية نشطة لإدارتها.",
      mappedAccessPoints: "قنوات التواصل المربوطة.",
      accountTypes: "أنواع الحسابات.",
      accountNumber: "{accountNumber} - {accountType}",
    },
    messages: {
      successMessage: "بدأ طلب موافقات الجهات الخارجية بنجاح.",
    },
  },
});
