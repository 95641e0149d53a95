export const translations = () => ({
  "user-alias-map": {
    userAliasMap: {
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
