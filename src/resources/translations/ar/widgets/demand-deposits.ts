/**
 * Returns the Arabic texts for a current account's service requests, inactive accounts and
 * currency calculator. The request counts stand in parentheses after the word, as in "open (3)",
 * so the wording needn't agree with the number.
 */
export const translations = () => ({
  "dd-action-card": { demandDeposit: { calculator: { title: "حاسبة العملات", imgDesc: "حاسبة العملات" } } },
  "demand-deposit-service-request": {
    serviceRequest: {
      title: "طلب خدمة",
      openRequestsCount: "مفتوحة ({count})",
      closedRequestsCount: "مغلقة حديثًا ({count})",
      raiseNewRequest: "تقديم طلب جديد",
      trackRequest: "تتبع الطلب",
      raiseNewRequestTitle: "انقر لتقديم طلب خدمة",
      trackRequestTitle: "انقر لتتبع طلباتك",
      referenceNo: "الرقم المرجعي",
      noData: "لا توجد إجراءات معلقة",
    },
  },
  "inactive-accounts-card": { inactiveAccounts: { title: "الحسابات غير النشطة", description: "الحسابات", linkText: "عرض الكل" } },
});
