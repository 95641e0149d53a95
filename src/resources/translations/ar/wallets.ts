/**
 * Returns the Arabic texts for waiting on an external payment's outcome.
 */
export const translations = () => ({
  "external-funding-verification": { wait: "لا تُحدّث الصفحة ولا تنقر زر الرجوع", externalResource: "مصدر خارجي", failed: "تعذّرت العملية" },
});
