/**
 * Supplies the Arabic labels for assets and liabilities by currency; kinds is looked up by code,
 * so CON reads as conventional and ISL as Islamic.
 */
export const translations = () => ({
  "financial-position-currency": {
    financialPositionDetails: {
      labels: {
        title: "المركز المالي حسب العملة",
        assets: "الأصول",
        liabilities: "الالتزامات",
        noData: "لا توجد بيانات للعرض",
        party: "البيانات المعروضة حاليًا تخص",
        allParties: "جميع الأطراف",
        accountType: "نوع الحساب",
        kinds: { CON: "تقليدي", ISL: "إسلامي" },
      },
    },
  },
});
