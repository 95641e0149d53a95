/**
 * Labels PIN generation and printing in Arabic; generation asks for a branch, printing for at
 * least one batch, and printed confirms only that the print request succeeded.
 */
export const translations = () => ({
  "pin-mailer": {
    generatePin: "إنشاء رمز PIN",
    printPin: "طباعة رمز PIN",
    branch: "الفرع",
    branchId: "معرّف الفرع",
    branchName: "اسم الفرع",
    batchId: "معرّف الدفعة",
    createdBy: "أنشأه",
    generate: "إنشاء",
    print: "طباعة",
    chooseBranch: "اختر فرعًا من القائمة",
    chooseBatch: "اختر دفعة واحدة على الأقل",
    generated: "أُنشئ رمز PIN بنجاح.",
    printed: "نجح طلب طباعة رمز PIN",
  },
});
