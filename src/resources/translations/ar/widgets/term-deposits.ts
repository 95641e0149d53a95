/**
 * Returns the Arabic texts for term deposits, from overviews and analysis to closed deposits and
 * the actions on a single one. The codes CON and ISL run through several sections: they select the
 * kind of account and, under rate, whether the figure is called an interest rate or a profit rate.
 * A new kind therefore needs an entry in each of these places. The account counts cover all six
 * plural categories: 0, 1 and 2 are put in words, 7 takes few, 25 many and 100 other. Names of
 * actions contain hyphens, so their keys must be quoted.
 */
export const translations = () => ({
  "td-accounts-overview": {
    accountDetails: {
      labels: {
        header: "نظرة عامة على حسابات الودائع لأجل",
        deposits: "الودائع لأجل",
        figures: { investment: "الاستثمار ({amount})", balance: "الرصيد الحالي ({amount})", maturity: "المبلغ عند الاستحقاق ({amount})" },
        position: "المركز الحالي",
        kind: "نوع الحساب",
        kinds: { CON: "تقليدي", ISL: "إسلامي" },
        noData: "لا توجد بيانات للعرض",
      },
    },
  },
  "td-action-card": {
    termDeposit: { open: { title: "وديعة جديدة", description: "طلب ودائع جديدة لأجل" }, calculator: { title: "حاسبة الودائع" } },
  },
  "td-analysis": {
    title: "الودائع لأجل",
    currentBalance: "إجمالي الرصيد الحالي",
    investment: "إجمالي الاستثمار",
    maturity: "إجمالي مبلغ الاستحقاق",
    accounts: { zero: "لا حسابات", one: "حساب واحد", two: "حسابان", few: "{count} حسابات", many: "{count} حسابًا", other: "{count} حساب" },
    kinds: { CON: "تقليدي", ISL: "إسلامي" },
    choose: "اختر خيارًا واحدًا فقط",
    none: "ليست لديك ودائع لدينا.",
    open: "هل تريد فتح وديعة جديدة لأجل؟",
  },
  "td-closed": { dashboard: { closeTermDeposit: { title: "الودائع المغلقة", description: "الودائع", viewAll: "عرض الكل" } } },
  "bank-td-summary": {
    depositsSummary: {
      title: "ملخص الودائع لأجل",
      accountNumber: "رقم الحساب",
      principal: "رصيد الأصل",
      rate: { CON: "سعر الفائدة", ISL: "معدل الربح" },
      maturityDate: "تاريخ الاستحقاق",
      maturityBalance: "المبلغ عند الاستحقاق",
      download: "تنزيل",
    },
    accountSummary: { kind: "نوع الحساب", kinds: { CON: "تقليدي", ISL: "إسلامي" }, noAccounts: "لا توجد حسابات متاحة" },
    actions: {
      "td-details": "تفاصيل الوديعة لأجل",
      "td-topup": "إضافة مبلغ",
      "td-redeem": "إغلاق وديعة لأجل",
      "td-amend": "تعديل تعليمات الاستحقاق",
      "term-deposit-transactions": "عرض كشف الوديعة لأجل",
      "term-deposit-statement-request": "طلب كشف حساب",
    },
  },

  "term-deposits-overview": { title: "نظرة عامة على الودائع لأجل", balance: "الرصيد الحالي", none: "لا توجد بيانات للعرض" },
});
