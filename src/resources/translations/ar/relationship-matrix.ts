/**
 * Labels the matrix of relationships and transactions in Arabic; reviewHeader2 tells the user that
 * settings sit under account-type tabs, which the accountTypes entries name.
 */
export const translations = () => ({
  "relationship-matrix": {
    relationshipMatrixMaintenance: "إدارة مصفوفة العلاقات",
    reviewHeader1: "بدأت طلب مصفوفة علاقات. راجع التفاصيل قبل التأكيد!",
    reviewHeader2: "يمكن عرض إعدادات مصفوفة العلاقات لكل عملية في علامة التبويب الخاصة بنوع الحساب.",
    taskTable: "جدول المهام",
    transactions: "العمليات",
    accountTypes: { CH: "الحسابات الجارية وحسابات التوفير", TD: "الودائع", LN: "القروض", CC: "بطاقات الائتمان" },
    inquiry: "استعلام",
    transactionGroup: "العمليات",
  },
});
