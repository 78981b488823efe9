/*
 * Answers the plain GET requests for texts and settings that need no login. The update document
 * points the client back to routes under the origin it came by, several of which are answered here
 * too; patch files are read from the server's patches.
 */
import type { Services } from '../core/http';

const ageNotice = `1、本游戏是一款武侠题材的休闲养成游戏，适用于年满16周岁及以上的用户，建议未成年人在家长监护下使用游戏产品。
2、本游戏基于架空的江湖故事，没有基于真实历史和现实事件的改编内容。玩法以垂钓、养成与自动战斗为主，画面明快，没有血腥内容，含少量志怪元素。
3、游戏中有用户实名认证系统，未成年人的游戏时段与消费受到限制。
4、请合理安排游戏时间，享受健康生活。`;

const page = (title: string, text: string) => `${title}\n\n${text}\n`;

/** What the client reads before and beside the game: the update document and the notices that it names. */
export const documents: Services = {
  'GET /wxgame/*': ({ patches }, { origin }) => {
    // Built anew for each request, since the links depend on the caller's origin and isUpdate
    // turns true as soon as there is one patch. The versions are spread in last, so a key of
    // theirs would replace an equal one above.
    return {
      selectBins: [
        {
          sdkb: '*',
          sdks: '*',
          bver: '*',
          loginUrl: `${origin}/login/`,
          payUrl: `${origin}/payServer/channel/pravel/pay`,
          isExpire: false,
          isUpdate: patches.size > 0,
          isPayTest: true,
          isAdTest: true,
          isExamine: false,
          isDebug: true,
          symbol: '',
          hideSO: '',
          optChatRMB: '0',
          loginPageS: '100',
        },
      ],
      exceptionUrl: `${origin}/outerinterface/exception`,
      copyright: `一竿江湖 · <on click='onClick' param='${origin}/policy'><u>隐私政策</u></on>`,
      copyrightUrl: `${origin}/age.json`,
      linkAgreement: `${origin}/agreement`,
      linkPolicy: `${origin}/policy`,
      images: [{ title: '一竿在手，江湖我有', imageUrl: '' }],
      adunits: [],
      kfid: '',
      ipAddressUrl: `${origin}/place/{0}`,
      patchUrl: `${origin}/patch/`,
      ...patches.versions(),
    };
  },

  'GET /age.json': () => ({ agreement: ageNotice }),
  'GET /agreement': () => page('服务协议', '这是用来试玩与测试的服务器。账号与进度可能随时清空，请勿使用您在别处用过的密码。'),
  'GET /policy': () => page('隐私政策', '本服务器只保存您的账号、加密后的密码与游戏进度，不收集其他信息。'),
  'GET /place/*': () => ({ pro: '江湖' }),

  'GET /patch/*': ({ patches }, _call, name) => patches.read(name),
};
