/**
 * Words the setup of network suggestions in Arabic: one group for the rule and its parameters, one
 * for the order of preferred networks. The reviewHeader sits outside both groups. The samePriority
 * message states the rule that two networks may not share a priority, and propertyList turns
 * parameter codes such as WORKING_WINDOW into labels. Despite its key, updateNetworkRule is a
 * success message and not a button label.
 */
export const translations = () => ({
  "network-suggestion": {
    networkPreference: {
      errorMessage: "ينطبق هذا الإعداد حاليًا على منطقة الهند فقط.",
      samePriority: "صحّح توزيع الأولويات. لا يمكن تعيين الأولوية نفسها لعدة شبكات.",
      header: "إدارة تفضيلات الشبكات",
      networkInfo: "حدّد الشبكة المقترحة لكل نتيجة من نتائج القاعدة.",
      networkPreferenceDefinition: "تعريف تفضيلات الشبكات",
      resolvedNetwork: "الشبكات الناتجة",
      priority: "الأولوية",
    },
    networkRule: {
      header: "إعداد اقتراح الشبكات",
      networkRuleDefinition: "تعريف معاملات القاعدة",
      actionDescription: "اختر المعاملات التي تُنفذ القاعدة على أساسها.",
      updateNetworkRule: "اكتمل التغيير بنجاح.",
      propertyList: {
        DAILY_MONTHLY_LIMIT: "الحدود اليومية / الشهرية",
        PAYEE_BANK_NETWORK_SUPPORT: "دعم بنك المستفيد للشبكة",
        NETWORK_SPECIFIC_LIMIT: "الحدود الخاصة بالشبكة",
        WORKING_WINDOW: "ساعات العمل",
      },
    },
    reviewHeader: "بدأت طلب قاعدة إعداد الشبكات. راجع التفاصيل قبل التأكيد!",
  },
});
