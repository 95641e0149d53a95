/**
 * Returns the Arabic texts for looking up a user's alias, from the prompt for input to the heading
 * of the results.
 */
export const translations = () => ({
  "user-alias-map": {
    userAliasMap: {
      messages: { enterDetails: "للتحقق من ربط اسم المستخدم، أدخل الاسم المستعار الحالي للمستخدم." },
      details: { userId: "اسم المستخدم", alias: "الاسم المستعار للمستخدم" },
      header: {
        userAliasMapHeading: "ربط الأسماء المستعارة للمستخدمين",
        userAliasMapSearchData: "نتائج البحث",
      },
    },
  },
});
