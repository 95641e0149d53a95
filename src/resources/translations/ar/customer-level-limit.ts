/*
 * Builds the Arabic texts for changing or deleting a customer's limit, with the branch ceiling
 * worded for the bank's currency.
 */
import type { bank } from "@/resources/bank";

/** More than this a customer only gets at the branch. */
const most = (currency: string) => (currency === "INR" ? "5 لاك (500,000)" : "5,000 دولار");

/**
 * Runs most(currency) for both atBranch and footerMsgCustomer, so the ceiling is edited in one
 * place: "INR" puts 5 lakh (500,000) in both, and any other code gives the 5,000 dollar wording.
 * The footer's \n marks split it into a heading, the 24-hour rule and the branch advice.
 */
export const translations = ({ currency }: typeof bank) => ({
  "customer-limit": {
    common: { currentLimitHolder: "اختر حزمة الحدود" },
    customerLimitLocale: {
      message: "حدّث رقم هاتفك لدى البنك لتغيير الحد.",
      cardHeading: "تغيير حد العميل",
      currentLimit: "الحد الحالي",
      changeAssignedLimit: "تغيير الحد المعيّن",
      currentLimitDelete: "الحد المعدّل",
      changeLimitBtn: "تغيير الحد",
      deleteBtn: "حذف الحد",
      done: "تم",
      atBranch: `تواصل مع فرعك لرفع الحد إلى أكثر من ${most(currency)}`,
      footerMsgCustomer: `ملاحظة:\n يسري تغيير الحد بعد 24 ساعة. \n تواصل مع فرعك لرفع الحد إلى أكثر من ${most(currency)}`,
      confirm: "تأكيد",
      deleteSuccessMessage: "حُذف الحد.",
      createSuccessMessage: "أُرسل الحد",
      backToDashboard: "العودة إلى لوحة المعلومات",
      from: "يسري من",
    },
    headers: { change: "الحد على مستوى العميل - صفحة التحقق", deletion: "حذف حد العميل - صفحة التحقق" },
  },
});
