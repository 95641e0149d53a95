/*
 * Builds the Arabic texts for the steps at a user's login: terms to accept, a welcome, and
 * security questions that can be skipped. The caller passes the bank, whose name goes into the
 * welcome when the function runs. Only a type is imported, so loading these texts doesn't load the
 * bank's details.
 */
import type { bank } from "@/resources/bank";

/**
 * The first and last sections differ only in line1, which goes on after the bank's name in one and
 * ends with it in the other. Other changes of wording belong in both.
 */
export const translations = ({ name }: typeof bank) => ({
  "bank-user-login-configuration": {
    pageTitle: { header: "خطوات دخول المستخدم", termsAndConditions: "الشروط والأحكام" },
    fieldname: {
      agree: "أوافق على الشروط والأحكام.",
      line1: `شكرًا لاختيارك ${name} شريكًا لاحتياجاتك المصرفية.`,
      line2: `نرحب بك في عائلة ${name}.`,
      line3: "نتمنى لك تجربة مصرفية سعيدة!",
    },
    buttons: { search: "بحث", acceptButton: "قبول", skip: "تخطي" },
    messages: { agreeButtonNotSelected: "وافق على الشروط والأحكام" },
  },
  "security-question-option": {
    pageTitle: { header: "خيار أسئلة الأمان" },
    fieldname: {
      securityHeading: "سؤال الأمان للمستخدم",
      securityText:
        "يمكن استخدام أسئلة الأمان كمستوى ثانٍ من المصادقة لإكمال عملياتك. يمكن إعداد هذه الأسئلة لاحقًا من القائمة. هل تريد إعدادها الآن؟",
    },
    buttons: { set: "الإعداد الآن", skip: "تخطي" },
  },
  "user-login-configuration": {
    pageTitle: { header: "خطوات دخول المستخدم", termsAndConditions: "الشروط والأحكام" },
    fieldname: {
      agree: "أوافق على الشروط والأحكام.",
      line1: `شكرًا لاختيارك ${name}`,
      line2: `نرحب بك في عائلة ${name}.`,
      line3: "نتمنى لك تجربة مصرفية سعيدة!",
    },
    buttons: { search: "بحث", acceptButton: "قبول", skip: "تخطي" },
    messages: { agreeButtonNotSelected: "وافق على الشروط والأحكام" },
  },
});
