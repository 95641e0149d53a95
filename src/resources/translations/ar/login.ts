/**
 * Gives pattern login and PIN login parallel Arabic texts. Apart from the opening prompt, the two
 * sections use the same keys, so invalidPin also exists under pattern-login, where it speaks of a
 * wrong pattern. The retry-limit and loading texts are identical in both and should be changed
 * together.
 */
export const translations = () => ({
  "pattern-login": {
    drawPattern: "ارسم النمط",
    close: "إغلاق تسجيل الدخول بالنمط",
    closeAlt: "انقر هنا لإغلاق تسجيل الدخول بالنمط",
    maximumRetrysExceeded: "تم تجاوز الحد الأقصى لعدد المحاولات",
    invalidPin: "النمط غير صحيح",
    loading: "يرجى الانتظار حتى يكتمل الطلب",
  },
  "pin-login": {
    enterPin: "أدخل الرقم السري",
    close: "إغلاق تسجيل الدخول بالرقم السري",
    closeAlt: "انقر هنا لإغلاق تسجيل الدخول بالرقم السري",
    maximumRetrysExceeded: "تم تجاوز الحد الأقصى لعدد المحاولات",
    invalidPin: "الرقم السري غير صحيح",
    loading: "يرجى الانتظار حتى يكتمل الطلب",
  },
});
