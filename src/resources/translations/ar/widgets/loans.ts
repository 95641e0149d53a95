/**
 * Returns the Arabic texts for the overview of loans, their portfolio and shortcuts to a new loan
 * or the calculator. The kinds are keyed by the codes CON and ISL, for conventional and Islamic; a
 * further code needs an entry here.
 */
export const translations = () => ({
  "loan-accounts-overview": {
    accountDetails: {
      labels: {
        loansOverview: "نظرة عامة على القروض والتمويل",
        totalBorrowing: "إجمالي الاقتراض  ({amount})",
        currentOutstanding: "المستحق حاليًا",
        noData: "لا توجد بيانات للعرض",
      },
    },
  },
  "loan-action-card": {
    cardData: {
      newLoan: { title: "قرض جديد", description: "اختر منتجات تلبي احتياجاتك المالية" },
      loanCalculator: { title: "حاسبة القرض", description: "تحقق من أهليتك!" },
    },
  },
  "loan-portfolio": {
    accountDetails: {
      labels: {
        loanPortfolio: "محفظة القروض",
        accountType: "نوع الحساب",
        kinds: { CON: "تقليدي", ISL: "إسلامي" },
        noData: "لا توجد بيانات للعرض",
      },
    },
  },
});
