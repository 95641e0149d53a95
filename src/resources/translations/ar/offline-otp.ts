/*
 * Builds the Arabic texts for registering and deregistering offline one-time passwords, with the
 * bank's name taken from its configuration type.
 */
import type { bank } from "@/resources/bank";

/**
 * The name is written into confirmMsg when the function is called, so a changed name shows only
 * after another call. That text asks for the token number, whereas custIdMessage asks for the
 * registration number, which confirmMsg1 warns may differ from the user name.
 */
export const translations = ({ name }: typeof bank) => ({
  "register-deregister": {
    labelreg: "تسجيل رمز OTP دون اتصال / إلغاء تسجيله",
    reviewMessageParty: "بدأت طلب تسجيل رمز OTP دون اتصال / إلغاء تسجيله. راجع التفاصيل قبل التأكيد!",
    accountActivationCode: "رمز تفعيل الحساب",
    accountExpireDate: "تاريخ انتهاء الحساب",
    Register: "التسجيل",
    Deregister: "إلغاء التسجيل",
    confirm: "تأكيد",
    select: "اختر القيمة",
    headerName: "رمز OTP دون اتصال",
    token: "رقم الرمز",
    custIdMessage: "أدخل رقم التسجيل الخاص بك في تطبيق Brimora Offline OTP لإتمام التسجيل.",
    deregConfirmMessage: "أُلغي تسجيلك في خدمة رمز OTP دون اتصال بنجاح",
    customerId: "رقم التسجيل",
    confirmMsg: `نزّل تطبيق ${name} Offline OTP على هاتفك الذكي وفعّله برقم الرمز المكوّن من أحرف وأرقام الذي أرسله خادم التطبيق.`,
    confirmMsg1: "تنبيه: قد يختلف رقم التسجيل عن اسم المستخدم الخاص بك.",
  },
});
