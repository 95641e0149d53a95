export const translations = () => ({
  "user-alias-map": {
    userAliasMap: {
      buttons: {
        continueButton: "متابعة",
        resendButton: "إعادة إرسال الرمز",
        cancelButton: "إلغاء",
        logInButton: "تسجيل الدخول",
        searchButton: "بحث",
        resetButton: "إرسال",
        clearButton: "مسح",
        ok: "موافق",
      },
      messages: { enterDetails: "للتحقق من ربط اسم المستخدم، أدخل الاسم المستعار الحالي للمستخدم." },
      details: { codeNotReceived: "لم يصلك الرمز", userId: "اسم المستخدم", alias: "الاسم المستعار للمستخدم" },
      header: {
        signUpLabel: "التسجيل",
        success: "ناجح",
        userAliasMapHeading: "ربط الأسماء المستعارة للمستخدمين",
        userAliasMapSearchData: "نتائج البحث",
      },
    },
  },
});
