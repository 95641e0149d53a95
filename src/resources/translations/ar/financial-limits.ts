/**
 * Supplies Arabic labels for choosing limit packages and for viewing transfer limits. Daily and
 * monthly figures each have a label for the number of transfers and another for the amount, so
 * Counts and Limits keys must not be swapped. The knowMoreInfo text quotes the name of a menu
 * entry and has to follow it if that entry is renamed.
 */
export const translations = () => ({
  "access-point-mapping": {
    selectLimitPackage: "اختر حزمة الحدود",
    showInformation: "معلومات",
    internal: "داخلي",
    external: "خارجي",
    consolidated: "عام",
    inForce: "السارية: {name}",
    none: "لم تُعيّن أي حزم حدود.",
  },
  "transfer-view-limits": {
    limit: {
      noviewlimits: "لم يُعثر على حدود",
      maximum: "الحد الأقصى للمبلغ:",
      minimum: "الحد الأدنى للمبلغ:",
      dailytransferlimit: "الحد اليومي للتحويل",
      monthlytransferlimit: "الحد الشهري للتحويل",
      dailyCounts: "العدد اليومي",
      dailyLimits: "الحد اليومي",
      monthlyCounts: "العدد الشهري",
      monthlyLimits: "الحد الشهري",
      initiationlimitpertransaction: "حد العملية",
      utilized: "المستخدم",
      remaining: "المتبقي",
      knowMoreInfo: 'افتح "الحدود" من القائمة لمعرفة حدود العمليات لكل قناة.',
    },
  },
});
