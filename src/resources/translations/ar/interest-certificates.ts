/**
 * Labels the yearly interest certificate in Arabic; summary takes {year} and {amount} and keeps
 * TDS in Latin letters.
 */
export const translations = () => ({
  "tax-deduction-at-source": {
    year: "اختر السنة المالية",
    table: "شهادة الفائدة",
    account: "رقم حساب الوديعة",
    interest: "الفائدة المكتسبة",
    tax: "الضريبة المقتطعة",
    summary: "بلغ TDS للسنة المالية {year} ما قدره {amount}",
  },
});
