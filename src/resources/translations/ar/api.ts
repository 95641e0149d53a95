/**
 * Arabic names for the things a user can do with an account.
 */
export const translations = () => ({
  "manage-accounts": { tabs: "ما الذي تريد فعله بالحساب", details: "تفاصيل الحساب", statement: "عرض كشف الحساب", request: "طلب كشف حساب" },
});
