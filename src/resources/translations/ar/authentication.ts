/**
 * Arabic texts for setting up two-factor authentication by user segment, type of transaction and
 * level. Types and factors are keyed by code. HARD_TOKEN and HRDT share one text, so users can't
 * tell these two apart by their label. The messages cover an invalid number of security questions,
 * a choice not yet applied to all, and a missing second factor.
 */
export const translations = () => ({
  authentication: {
    headers: { authentication: "التحقق من الهوية" },
    labels: {
      enterpriseRole: "الدور المؤسسي",
      userSegments: "شريحة المستخدمين",
      notMaintained: "لم تُضبط المصادقة الثنائية لهذه الشريحة من المستخدمين بعد",
      setUpNow: "الإعداد الآن",
      transactionType: "نوع العملية",
      transaction: "العملية",
      level1: "المستوى 1",
      level2: "المستوى 2",
      applyToAll: "تطبيق على الكل",
      NO_OF_SEC_QUES: "عدد أسئلة الأمان:",
    },
    types: { FINANCIAL: "مالية", NONFINANCIAL: "غير مالية", MAINTENANCE: "الإدارة" },
    factors: {
      OTP: "الرمز لمرة واحدة",
      TPIN: "رمز PIN للعمليات",
      SEC_QUE: "سؤال الأمان",
      SOFT_TOKEN: "رمز برمجي",
      HARD_TOKEN: "جهاز رموز",
      HRDT: "جهاز رموز",
      TOKEN: "الرمز",
      OTP_TPIN: "مصادقة OTP_TPIN برمز OTP ورمز TPIN مع اتصال ودونه",
    },
    messages: {
      invalidQuestionNumber: "عدد أسئلة الأمان غير صحيح",
      notApplied: "طبّق هذا الاختيار على الكل أولًا، أو امسحه.",
      nothingChosen: "اختر عاملًا ثانيًا أولًا.",
      reviewHeader1: "بدأت طلب مصادقة. راجع التفاصيل قبل التأكيد!",
    },
  },
});
