export const translations = () => ({
  "digisign-user-login": {
    common: { DeliveryLocation: "موقع التسليم" },
    note1: "مرحبًا بمستخدم التوقيع الرقمي!",
    digisign: {
      cardHeading: "دخول مستخدم التوقيع الرقمي",
      cancel: "إلغاء",
      okay: "حسنًا",
      done: "تم",
      confirm: "تأكيد",
      review: "مراجعة",
      submit: "إرسال",
      internal: "داخلي",
      external: "خارجي",
      back: "رجوع",
    },
  },
});
