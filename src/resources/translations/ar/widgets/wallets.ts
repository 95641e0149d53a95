/**
 * Returns the Arabic texts for a wallet's balance, activity and requests. The help for users
 * without a wallet quotes an entry's label, so both must agree.
 */
export const translations = () => ({
  "wallet-alert": { requests: "طلبات المال" },
  "wallet-dashboard-activity": { miniStatement: "كشف حساب مختصر", moreDetails: "مزيد من التفاصيل" },
  "wallet-info-panel": {
    balance: "الرصيد",
    add: "إضافة أموال",
    pay: "دفع",
    request: "طلب",
    profile: "ملفي الشخصي",
    limits: "الحدود",
    none: "ليست لديك محفظة بعد.",
    noneHelp: 'يمكنك فتح محفظة من الصفحة الرئيسية للبنك، عبر "التسجيل في المحفظة".',
  },
});
