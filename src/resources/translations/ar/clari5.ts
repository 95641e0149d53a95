/**
 * Arabic texts for a screen that manages API transactions, grouped as internal or external.
 */
export const translations = () => ({
  clarifive: {
    header: "إدارة Clari5 API",
    set: "العمليات",
    sets: { INTERNAL: "داخلي", EXTERNAL: "خارجي" },
    transactionName: "اسم العملية",
    submit: "إرسال",
    unchanged: "لم يتغير شيء.",
  },
});
