/*
 * Arabic texts that many screens share: buttons, form errors, input rules, login, the product home
 * page, captcha and the keypad. The caller passes in the bank's details, from which the name goes
 * into the security advice and the help desk into the login messages. Most sections are checked
 * with "satisfies" against the type of the bundle they translate, which ties their keys to it
 * without changing the type of the result. These imports are type-only and leave no dependency at
 * run time. A section may be partial: virtual-keypad translates one of its bundle's eight texts.
 */
import type { bank } from "@/resources/bank";
import type { Translation } from "@/resources/bundle";
import type { nls as captcha } from "@/resources/nls/captcha";
import type { nls as form } from "@/resources/nls/form";
import type { nls as generic } from "@/resources/nls/generic";
import type { nls as loginForm } from "@/resources/nls/login-form";
import type { nls as home } from "@/resources/nls/product-home";
import type { nls as rules } from "@/resources/nls/quma-locale";
import type { nls as keypad } from "@/resources/nls/virtual-keypad";

/**
 * Similar entries differ in use. Under form.limits, "between", "least" and "most" describe a
 * range, while "outside", "below" and "above" ask for a correction: with 5 and 10, "between" reads
 * "from 5 to 10" and "outside" asks for a value from 5 to 10. The confirm text in generic means
 * "continue", like proceed, but the one in bank-generic means "confirm", so they aren't
 * interchangeable. Tenure has one singular and one plural form per unit, and the number goes in at
 * {count}. Placeholders keep their Latin names.
 */
export const translations = ({ name, helpDesk }: typeof bank) => ({
  generic: {
    error: "عذرًا! حدث خطأ ما. سيُعاد تحميل الصفحة الآن.",
    common: {
      cancel: "إلغاء",
      submit: "إرسال",
      login: "تسجيل الدخول",
      search: "بحث",
      ok: "موافق",
      reset: "إعادة تعيين",
      review: "مراجعة",
      confirm: "متابعة",
      done: "تم",
      edit: "تعديل",
      create: "إنشاء",
      save: "حفظ",
      apply: "تطبيق",
      add: "إضافة",
      clear: "مسح",
      lookUp: "انقر للبحث",
      lookUpAlt: "بحث",
      closeDialog: "إغلاق النافذة",
      closeDialogTitle: "انقر لإغلاق النافذة",
      select: "اختيار",
      delete: "حذف",
      yes: "نعم",
      no: "لا",
      back: "رجوع",
      proceed: "متابعة",
      next: "التالي",
      verify: "تحقق",
      clickHere: "انقر هنا من أجل {action}",
      ERROR: "خطأ",
      INFO: "معلومات",
      SUCCESS: "نجاح",
      NOTIFICATION: "إشعار",
      backToDashboard: "العودة إلى لوحة المعلومات",
      amount: "المبلغ",
      date: "التاريخ",
      fileInput: { chooseFile: "اختر ملفًا...", upload: "رفع" },
      tenure: {
        singular: { year: "{count} سنة", month: "{count} شهر", day: "{count} يوم" },
        plural: { year: "{count} سنوات", month: "{count} أشهر", day: "{count} أيام" },
      },
    },
  } satisfies Translation<typeof generic>,

  "bank-generic": { confirm: "تأكيد" },

  form: {
    optional: "(اختياري)",
    missing: "يرجى ملء هذا الحقل.",
    missingChoice: "يرجى اختيار أحد الخيارات.",
    missingTick: "يرجى تحديد هذا المربع للمتابعة.",
    notChecked: "تعذر التحقق من ذلك. يرجى المحاولة مرة أخرى.",
    whole: "يرجى إدخال عدد صحيح من دون كسور عشرية.",
    mismatch: "القيمتان المدخلتان مختلفتان.",
    showPassword: "إظهار كلمة المرور",
    options: { choose: "يرجى الاختيار", loading: "جارٍ التحميل…", none: "لا توجد خيارات.", noMatch: "لا توجد نتائج" },
    limits: {
      between: "من {min} إلى {max}",
      least: "{min} على الأقل",
      most: "{max} على الأكثر",
      outside: "يرجى إدخال قيمة من {min} إلى {max}.",
      below: "يرجى إدخال {min} على الأقل.",
      above: "يرجى إدخال {max} على الأكثر.",
    },
    date: {
      invalid: "يرجى إدخال تاريخ صحيح.",
      choose: "اختيار التاريخ",
      outside: "يرجى إدخال تاريخ من {min} إلى {max}.",
      early: "يرجى إدخال تاريخ بدءًا من {min}.",
      late: "يرجى إدخال تاريخ حتى {max}.",
      monthLevelControl: "الشهر والسنة",
      yearLevelControl: "السنة",
      nextMonth: "الشهر التالي",
      previousMonth: "الشهر السابق",
      nextYear: "السنة التالية",
      previousYear: "السنة السابقة",
    },
    tenure: { years: "سنوات", months: "أشهر", days: "أيام" },
  } satisfies Translation<typeof form>,

  "quma-locale": {
    NUMBERS: "يرجى إدخال أرقام فقط.",
    ALPHANUMERIC: "يرجى إدخال أحرف وأرقام فقط.",
    ALPHANUMERIC_WITH_SPACE: "يرجى إدخال أحرف وأرقام ومسافات فقط.",
    ALPHABETS: "يرجى إدخال أحرف فقط.",
    CHEQUE_NUMBER: "يرجى إدخال رقم شيك صحيح",
    ACCOUNT: "يرجى إدخال رقم حساب صحيح",
    MOBILE_NO: "رقم الهاتف المحمول غير صحيح",
    EMAIL: "يرجى إدخال بريد إلكتروني صحيح",
    USER_ID: "يرجى إدخال معرف مستخدم صحيح",
    other: "يرجى إدخال قيمة صحيحة.",
    characters: "يرجى حذف: {characters}",
    length: {
      outside: "يرجى إدخال من {min} إلى {max} حرفًا.",
      below: "يرجى إدخال {min} حرفًا على الأقل.",
      above: "يرجى إدخال {max} حرفًا على الأكثر.",
    },
  } satisfies Translation<typeof rules>,

  "login-form": {
    loginForm: {
      labels: {
        login: "تسجيل الدخول",
        username: "معرف المستخدم",
        password: "كلمة المرور",
        forgotPassword: "إنشاء/إعادة تعيين كلمة مرور الدخول",
        forgotUserId: "نسيت معرف المستخدم",
        forgotUsername: "نسيت معرف المستخدم",
        unlockUserId: "إلغاء قفل معرف المستخدم",
        activeUserId: "تفعيل معرف المستخدم",
        newUser: "تسجيل مستخدم جديد",
        register: "تسجيل مستخدم جديد",
        cancel: "إلغاء",
        ok: "موافق",
        submit: "إرسال",
        securityTips: "نصائح الأمان",
        custEdu: "فيديوهات توعية العملاء",
        virtualKeyboardHelp: "مساعدة لوحة المفاتيح الافتراضية",
      },
      validationMsgs: {
        invalidCredentials: "اسم المستخدم و/أو كلمة المرور غير صحيحة",
        errrorTLV5: "حسابك مقفل. يرجى الاتصال بالفرع أو بمركز خدمة العملاء لإلغاء القفل",
        migratedNote3: `خدمة العملاء: ${helpDesk}`,
      },
    },
    selectLanguage: "اختيار اللغة",
    userLogin: "دخول المستخدم",
    userIdRequired: "يجب إدخال معرف المستخدم",
    passwordRequired: "يجب إدخال كلمة المرور",
  } satisfies Translation<typeof loginForm>,

  "product-home": {
    checkFor: {
      heading: `تحقق مما يلي عند استخدام الخدمات المصرفية عبر الإنترنت من ${name}`,
      one: "يبدأ العنوان في متصفحك بـ https:// وهو العنوان المذكور في رسائل البنك.",
      two: "يعرض متصفحك قفلًا بجانب العنوان دون أي تحذير.",
      three: "وقت آخر دخول لك، الذي تراه بعد تسجيل الدخول، صحيح.",
    },
    products: "المنتجات",
    ATMAndBranch: "الصرافات والفروع",
  } satisfies Translation<typeof home>,

  captcha: {
    captcha: "رمز التحقق",
    enterCaptcha: "أدخل رمز التحقق",
    imageCaptcha: "رمز التحقق المصور",
    audioCaptcha: "رمز التحقق الصوتي",
    invalidCaptcha: "رمز التحقق غير صحيح",
    newCaptcha: "رمز تحقق جديد",
  } satisfies Translation<typeof captcha>,

  "virtual-keypad": { openKeyboard: "فتح لوحة المفاتيح الافتراضية" } satisfies Translation<typeof keypad>,
});
