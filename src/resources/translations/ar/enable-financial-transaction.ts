export const translations = () => ({
  "enable-financial-transaction": {
    addOnServices: {
      cardHeading: "تفعيل العمليات المالية / تعطيلها",
      cancel: "إلغاء",
      done: "تم",
      okay: "حسنًا",
      popupDisable: "خدمة العمليات المالية معطّلة بالفعل.",
      confirm: "تأكيد",
      review: "مراجعة",
      submit: "إرسال",
      back: "رجوع",
      popup: "خدمة العمليات المالية مفعّلة بالفعل.",
      message1: "خدمة العمليات المالية",
      enabled: "مفعّل",
      disabled: "معطّل",
    },
  },
});
