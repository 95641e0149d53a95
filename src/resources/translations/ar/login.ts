import type { nls as pattern } from "@/components/login/pattern-login/texts";
import type { nls as pin } from "@/components/login/pin-login/texts";
import type { Translation } from "@/resources/bundle";

const tries = {
  maximumRetrysExceeded: "تم تجاوز الحد الأقصى لعدد المحاولات",
  loading: "يرجى الانتظار حتى يكتمل الطلب",
};

export const translations = () => ({
  "pin-login": {
    ...tries,
    enterPin: "أدخل الرقم السري",
    close: "إغلاق تسجيل الدخول بالرقم السري",
    closeAlt: "انقر هنا لإغلاق تسجيل الدخول بالرقم السري",
    invalidPin: "الرقم السري غير صحيح",
  } satisfies Translation<typeof pin>,

  "pattern-login": {
    ...tries,
    drawPattern: "ارسم النمط",
    close: "إغلاق تسجيل الدخول بالنمط",
    closeAlt: "انقر هنا لإغلاق تسجيل الدخول بالنمط",
    invalidPin: "النمط غير صحيح",
  } satisfies Translation<typeof pattern>,
});
