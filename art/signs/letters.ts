// Brush letters: each sign a few rings of points, two characters a point, on a field of 88
import { r1 } from '../kit/hand';
import { svg } from '../kit/style';
import type { Brush, BrushName } from '../kit/types';
import { put } from './strokes';

/**
 * The key is a single sign; the value holds its rings, parted by spaces. A point is two
 * characters, x then y, with 35 taken off the character code, so # stands for 0 and { for 88. 天
 * starts with K< and L;, which are the points 40,25 and 41,24. A few signs step just over the
 * field: 手 has the point I|, with y = 89. A backslash is a value too, 57, and is written doubled
 * in the source, so count it once when splitting a ring into pairs. A ring needs an even number of
 * characters.
 */
const letters: Readonly<Record<string, string>> = {
  璇: 'aHdHjIkIkKjNcUaVgWiZi[g\\a]`dghsmvpsrntks`mXeQoKsLqSbWQXQYRY^\\a\\S]O^M`PaSbRbL\\MWOTOTMYJ HGIGLILPPQSSPcOiLmInGlBe:l;hA]CWBUEQ KXKUJTF^CdGeIeK^ 4A5A6C8E8J<K8Q8Z9^<\\<]8f0o-p*n(j0c1U,S+P2L3C 87<6>7?:==8=4?/=/;0: X1Y0[1_4\\=g;i?hB\\EYDTJNOSFREFG>J<I<G=FHBF=E3J4K6N<MAR@TAV<',
  玑: "6@8?:A;C:E?G=J;L:N:V>W>Y<]6_+f&c'`)^2Y3Q3N/P,N,M.K4H5B HCI>K>MANFMTJ\\FcBg9m6m=fD\\FV 69>7A7B8A<@=9=1@->-</; P6Z6^8`9`;]@ZJZW]]`adchdldpasWxbwhukomindm]jXeU`TZUDV:O;L=I<H;I9",
  阁: 'NPTPZQYUVYY\\VaKaIdFaCTGR QSLSGUHZI\\N[ 5M6>8=;A9H6k5n4o2m1g2e3_ O1T0b1j3m5k<kOkZmkisgvdxbx[tYrWmWl`nblbdaO_Q]QMICS>U:UIGEE?I>HACK7M8N9M<HBLCO>O:S9U:W;V=QE^JbMa5]4V4P5K6J5J3 =0;-<+=+E-G0F4D5?4',
  主: 'X=Z=`>b?bA`DTDMDQHRQXPYP[R]U\\XZZRZQj]jniqlsqntarDr:t3x-u+r-p8mEkFZDZ>]<[:Y<VGRHEFE>G<I7E7BD? E3C0D,K-O0P2R6Q8P:K<',
  昆: '3Q4P7S7W@SCSDTCY8_7gD]F]Cc5s3v1w/t-n.l0j3c2S A+N*W,Z.Z1X8VERLPOO_VVYP^R_U[[OdOiQlUn^odnilljmgoaqhqqovlxezYyQvNtKpHgILKLJIHHBH?J>L<M:J9F9?81:- L/A/=0>8F7G7H8G<?=?A@DKAN2M/',
  仑: ">J>HAHCIEKDXJPNIOISKTOTQQTLYB`CiDlGnPnTnZk]e][_^bffjgmgpet_wUyGwBu>o<k<d4h6f<_ 8CG+K-L/J6R;^EgJvOwPwQuSnVkXhYaTVJG9>D2Q-U'X)T",
  月: 'J4K3N7O?S>Y>Z?[AZEPGOINPVOZO[Q[TZVRWLYGaCg=l7o@bC]GL R+X*a+g/fNfegkfqdw^y\\yZtQn[m\\k\\]].Y-S.K0J/K.N,',
  桂: 'XMZM]O^UbTeVdZ^[^dpdqfqhpknlejUjQjKlGjGiJgUdU[Q\\O[QXVWVP Y,]-`/_9g9h:i;h>g?b>_>]GjFtEuGvIvMrNjL]KQMKOGNHLRHTDV?Q@O>P=V9X0 =,=+@-B0C4B7B;H;I>HABAABBF@K@OHPIQISHWFX?S?t>w;x8v7r9T+a(b2T:C1H,F,D/A;=;3',
  丹: "E<F;K;O>QBOEMFKEG@ I0T1_3b6aGsGvIxLxOvQeOaObian^qYtNlUlXjYgXNLOBP=^:b6g.l.k8^;V;R9R-V'T&R'P*O<J>5B2 OHWGW5R3N3F3B5A6C:BI",
  霞: 'YXZX_Z_[_]YgYi_mkrmtmuby[tTnPqJuDvCvBuJpQjQiMaM]O^P] V`V_P`Te TIXG[J\\KZPZVVVQXNVTQUNPMOL =D>DAFAH@K<G;E D,K*P*R,Q/L0N4T4V2Y2Z4g7j8o<p?oAmBkBhA^CYGVETETBO>Q8O8N;MIKKMMKSJX?[?_F]G]G`Fb>d>hFdHdDj>p>x<z:w9s5q4n:j;T>U@WBVDTEO>Q=P<OHJGEH9C9D<C?A>>:9=5D5G1K.H.D3969=7H4H2D/C.C- d;]9W8T;[Ab>',
  玄: 'E.G-M0O1Q6Q=q>s?uAuDtFrGhD]CJDMFMJCVJVMXVHWF\\J]N]PTYFlMlRkVhUdVbXb\\c`fclcs`w^v]uXmSrMtBw?t>lChGa=c;c9a9Y:X:V=UDMHGID:F1I.J+I)G)E-D:@H>E2',
  铁: "80:/>0A4?7<::=C:E:H<G?F@<B9A9>'O(K1@ U.V-W-[3[>b>c>d@dBbC[DZMiKlLmNmPkQ`Q[QZS]Xa^eblhwnwpktamWaSgKm<tEmLeP\\QSHVBV>W=_=eCaEa=p;u9w7v5t3m5k6h6Z1^/].\\.Z7U7P4O3M8JAGCGDJBL>M>RDQFQRNSEPEOENIKKGNENIFL;N;Q@S@",
  华: 'IZIQKMQQRYiWmZm]l`ja]^S_RkOvNyMzKxKvI`>c5g0c1`3^9] P+Q*R*U,T7\\/^/`1`4_6U>T?T@VDXF^GeFi@jJhNcPWOSKQGOBIDHDP;O/ @1D*F,G.G1@9C;D@COAS?Q=M>??:6B4C',
  宫: '=`E]U]__``acZtTuQsFsDtBw@x>u9h:a SbFa?c>eAmCnSmUjVdVb F6D0E-G,K-M.N7\\8g;o?pCnEjGcF]HZJVSTURVFWCYAU>L=J=G>DOCVC\\Ec?b>_=O;L;J<F;==9?8@7K4M2N/J.C599:E7 QHJGBIDPFROQ',
  瑶: 'A7C6E7F:F<>=8@5@4;;8 j6l6p9q:p=fD^Hf= W0[,_.`0`2[7_:a=_A]BZ@X9V9R<U@TEVFXHWJbIhIhMgNdO_NaVoVsVtWt[q]j[cZa[`ifhg`kamdoqnukwjwhugodoVqLuItJnP`S`TbPlXjX]X\\W\\JaH`H]NZXWZOVPTPMWG[@c0n,l*g+f7`8Q4Q2N8I:B;@=@?B@D@FCGDKDL?N>[?[FYHWOMRGODL?H?',
  台: 'OW\\W`XeZf\\e_biar`t]vXtNtIvGxDxBvAt=b=]>\\EY Y^O^G_D`FjGnWnZcZ` A>N+S/U3U5S7K=BGMFVCWCV@X=Z;[;_=eCfHfLdOaO]MYHNN>T:Q8J',
  梧: 'S]Z\\b]k`lakeglemfofsdt]rYqVrRuPtKgIa `bZaRbPcOdOfQlTn]l_i :,>,A/?<G<H?HAFB@A>G>KCNCTLQQKRHNIKFMDSAU8Q8N6N5R3f2h5g7f8]7Z7Z:Y@]AbAiCiGgKgNeOeQuQwRwTvWsYeVXVOVDY=V<r;v8x6w5o7b7V,b&d3P8D7C4C.F+D+B0?8> ]GXGUP[Q^H',
  桐: '`CdBhChEfHZJVGYE R>T?VAUHUPVO[McLhNjQfVhYh[g]e]_\\Z^WYTRSfTiSkQmOmOjNjMfO[Q@ _T`Q_P\\PYR[X^V ]4e4m5s8u;t@tGsMuktqqvlzivbqcp^m]jenjnlmlcj;g:^:U<R:S8 A*E*F-F9L9P<N>E@HGDLLMNONRLUKVDPBs?u=q<m=T+d*e)d=G>D=A7F3E1C6?>;@,',
  云: 'JRKRNTPWPYOZDcCeKeQcUaU[Z[_^ccdidlbn_p]nXjVeRkMnBp<p;o8i9g:e jHpIvLvOvQsSpSjPgPPP@R8T3V0Y.Z)X(U(R+P7MOJ J5O4V5Y7Y=V?N?HAFAA=@:@8C6',
  上: 'D3G2K3M4O;NFUC\\E]I]J[LSNNNLdicrdufvhvktmqnjkfjNjJjFnBj7n0r+q(n(m(l,j9f<dBeCdDYE;',
  琉: "HSJTLVL^KfIkFpBt@t@rFf QPURVUVlUnTpRoPm 8:>:?;@=@?>@9@;C=H?H@J?L;N;YCTDVBZ;`-j*k'g'd(c2]3W3P2P.Q-P-N.L3J3F5A5@1A/A-@-=/< O.P,T-W2X5j6l8k;h=a;R;T>TAOELIWFWAY?_AdFeHdLbN_N`S_[`gbjemnmpkrdsdwnvttvowhwbt]o[kZfZO[N]M[KRMHQGQEPDMFHN=M<K=F?D@B>B<C:O7N0",
  璃: 'YNZM]N^P^SmWqXsZs]r^ookvgyby^tYp]ocofmidi\\iZeY^WY_^_^Z`Zc[e^gagefgcg`dZgSiPgP`VWRXNZM`PnPrOrMqKnI_F]IXMVWS \\6]6_8_:]>`BaE_FYBTEPFPHeFf>f=h=k?lAkJkNiNcKYKRMOOMQLQKOK@L@NAPFV>T;T9V9Y; ?5C5E6E8C;=;??>DBDEFCI>L=YAWDWFWFYE\\>_;b7c4f3i0j+g+c6\\7N4P2P1N1K2H8F8>8=3>2>1<1:48 V.U+X*\\-]1j1l3l5j6e5\\5U5M8J6J5L3V2',
  七: 'F5G4H4L7LFdAj@r@tCuEuGsIqJeILLLWN[P^W`bbifkhjkinfpdp^mUkNgJbH^FVFN4S0W,W)S*Q+PEGE;',
  星: ';M=MAPBRBS5`/c8V F,N+X,^.b0c3`9`?^FXMTPUQYP_QaRbT`WWVTVS[Z\\\\^]`[cSbSlakjkmmoporntkues_rJs@v:y7x4u4s6q=oHnJmJcEfAcC`J^JWCZAY@WBVJSKJIJGMDMCL>B<1=0?. U/K.D0@2C8I6O6Q6S9R<K<D@FDMCQDUCX;X3X0',
  金: ':d;cAfBkAl>m;l8g MJRJSNQPLPJPNRNUVVWYT\\Y^ZcZdXfMkKn^p`r_u^w\\wPuDu=v7y5x2v3t6r@pBoDlD]@_;\\;[=YEWER@Q?P@NBM S\\M\\LgT] G0H.K+P.Q1N6R8]EdJkPxVxYsZl]h[bWZON?I<AF8P)Y&Y(U1O9G@=',
  乌: 'T_Y_[`\\cZfPfJg?i9l4l2k3h8e B=D<F>ETGTSR`RhUjVl[jihnbv[zX{VzRrKlMl[n_f`^`ZXXLYF[B`A`>Z?SA? R3X3[4\\5]9[EYIVMSNOMHGPGQES>T8Q7J9G8I5 E)G)J+K.K1<A8C5D6B:=;:=8',
  殿: "5e;b:e;g;j9m7m3i3g F`KbNdOhMkKkIjEcDb @2F0G0M3N5G>I@IBHCCC;F9F7M8N:M;I<G@KDKGDIFLJNJQLTEU7V4Y3_2c2f4g6d>dCgEjEpGqJpMmNgMbJ^B_6Z6Y7[:ZDXHTLOPKOGUQVSUUVZ]]SZSVUTSTR_OcOfQfS_ahgwmynxpotlsdoZgRmMpWcT]L[@[=]:\\5`1`'j%k-]0U6>8=9A@>C:C5>577666593 COCN?O?VAVBU :Q6R4Y:X",
  蓬: "6G9G=J<L:O9W:[>`@fCgHdPaP^K_H^QYQVMXIVKTQQSLVOZO\\PZTWUVVWW[W]Y[[W\\W_e]g^h`hbgbWcWmtnwpwqwrmyjz[xPu;k8k4m0s,s+q,m5e7b2X4M*R(R'P+M QiQeLfGiQl U=Z>[@VH`IfKgNfQcRSLISBX?XNJIHHGJFQFSBR@ 65=6?9<=8>5?5;3745 V-W+X*[-Z2]1a2b3b4_6X5IFAJCGK?H<H9B8G4F.H-K/L9M;O;Q:S6",
  莱: '=-@-C/F<E@D@@:=;;9;7?5=1 U)W)Z+[.[2_1a2c5a7W8O>R@X@ZB[EXG[H[KZMTQlRmSmVmXkXSVPWPXS\\[`njplpnooeq_nXiP`OvMzK{IxHsIkI`=k2r.s.q0o5k6iA_GXBX<Z7\\5^2]1[2Y4XAT?N@JCKFMGPFSJRJHDIBH@FAEJBK>M<R3 VGPGOM',
  扶: "81:2=4>6>8=?B@CBBD>E=F=OAO=T=U=o9v7v-k3m4l6g6\\,e(d&b%a'^6T6F3G0J-H,F,E.D7A67 T.U.X1X<b;c>bB[BYBWLiKnLoNlS`QYQXQXR]Zb_gcrhxlwoqplrjqcm]hT\\PcKjEoBoAoAnKaOXORGUDTCRCQFOPMQDKCIAQ=Q2R0",
  桑: 'Xf`gjjknjrgtdsXh S*V*Y,T5]9^=d@dDaF`HiLkPiTgU[MPRRTSZiYlXqZr^r`oa`_S`RsMzKyHrHqJpJnJaAbBe@o>s;u9m?b:c2g/f,c+b8^K\\KTHTFU@Q4X0X=N;K;HAIDDCC8F7E8CA?I8J7E4E3M3Q.P-M-E/D-G, P:O:H>KAIFFKHNHSOOVKRGREZG]B]AYAUCRCQAV>',
  乾: ';JAJAK@L7O5O5L :W;W?X@\\J[K[L]K_J`?a>r=u<x9v7q8b2d,h*h(f)c+b8^9Y XN\\N^P^R[XY`Yf[i^jcjkjniper]s]tcvgvkvnqris\\rYqTmSjSbUTTTNVMULTOQ :.<,@/A0@5H4J5K6J:I;@:?>>AIBNEQ<T/U.W,[/\\3[6WAa@cAcD`EYFUGSGMNKRFWCWAU>U5X4Z0S.M.H1E8B8=8<3>1>/>.<0:879/ DE7F4I3J5TAPCK',
  坤: 'V+Z*]-_0^4^7m;q=r@pLnRjVdZaW^S]S[qZxWzVxVtUSPTOWMWKTIL?Y2e1e/e-c,a-_7W8E4F1E0B2A9=:0<0@2A5A:D;E=EAAC@PIIH@I;O8U7U. V?V;L=L@LEUB e=_;]>]@aAbEbG]G]M`MbOeJeFf? UISHNJOOUN',
  九: 'B3D/G1H3FESCWEWHUJQVQ_TdWg]hngqet_vkuosrotku^tUpPlLfK_KXNIEJBU:c.m)q5`:T<M3Q/P/O0M3K>F',
  阳: 'W:]:f<k>nAkKkhfobq^p\\lWgXe^g`e_dSfPjNiLgM@P= _@W@RBQERLXJ]I_J`MaA `R`O]RRTR_[]`^ D-F,K-M.O0M4J7BBFGHKIPISGZD^@^:Y9X8d9r7v5x1t0n1f3@5;6989:;<>:A9R:S@SAOAL@J<G<D=@B4>429191644',
  神: 'C;D;I=I?@LCKGMIPISGTETBQAR@bAg>j;g;f<S0a-c,b9O?C:D4H0G1E8@?> @+C,G1H6F8C8@5>.?+ W*Z(`-_:l;q>rAoMlRiWeXbS`S_S]t[{Z|XzWrWaWTUTSVQTKDKANBPEQFVDW>T>N@L?O=W:V+ e=_=_BbCdEbG_H_L`MdMhGi?h> WLWIRKTOWO',
  功: 'G<N<O=P?OAMCIBFCETOQPQQRF[7d0j)e(c+`:X;J;D8F6F2D2B:> a0b/f1h4h9eDqHtJvMohin`r_p[kXgXf_hahddg^iVjNhIdIcJ]XTfFrAtAsHmNeUXXQYJUKRIUG[D_2',
  倚: 'DWPSSSWTXTXWU\\VaKcIeHfDaCX I]M[NXKXHZ nHsHuIvLvNbMbcbn^vYzV{SuMrKoPpVpYoZm[d[NNOFQAT=S<Q>PENQK^I 8E9E<H:a<g8m5k3g5]6K7G X=]=c?eAeFcG`FX?W> =/>-B/C1B4:@,N(P(O1D Q+Q)R(U)W+W.W3a3b4b7a8V9R@PCIHEJEHL>N;M:L;K;H:G7O5',
  天: 'K<L;P>QBQFXF[DbEdFeIcLQLPMPPSWW]_dqqrsrtlvgybvVjRcMZIbDh=m5r1s.r:j?eC^FVHNCO;S8Q8N;LIG Q1W0X1Z3X9U9N;<8=6I4',
  剑: '<W<V?ZAZB_@c>c:^:\\ FTIUKXLZJ]H]EZEW TQUQYSZUYWT]KdRcSdUhUlEm:p6n5l5kDeGcM\\ FIKHNINMMNENAP?P=M ]G_GaJaQdPbXb^``]_[Z G/H/N1N2N4I:P<ZC[FZJXKVKG=AF9N5R/U.U.T6K:F h/j.l0o5n<nPomnthyex\\rYn^pdpgkg<f1',
  屠: '[*]*b,c1b2\\8^:\\>S?U@VC]D_E_G^IVJVN[MaEdGfJdMsNuOvQuTsUhTaS^TZWaYe\\drbv^zZzWsQsPtNwKxItIc;i9i9gH^JZPWST=Y;^6e+q(s0e7U9L=2>1?1B4A??RNONKHKFIHGOEOAP?J@E@D?C>H;S8W0N0F2E2D0H.Y+ Z\\T[N_McUbXbXdXfVgNiNnVmZm[\\',
  龙: 'MPNOOPQTPZQ^XRZQ]T\\YQgRiTlXn\\odoinoksawpttrwkxZxRtOqLlDrDoLfKV V3W2[3`5b9a=^>Z<U5U4 H1J0K2O7LB`BbEbG`JYIKIGXAe9o2u,x.u4n;c@WBMBK=L:M7K6H8FDCF5',
  刀: 'M7V7^7j;m>n@kJjYegbk\\qXrTsRpPkKdRgVgZa]X^L_=U<S=VBVCPOIZ<f*s8dBXN@Q=M=A??<?;C8',
  重: "M7O7Q:R@s>u>wAwBvDsF_CTCRERHaIdKeMaX]_ZaVaS^R^Qc`bae`g^iRiQndnipjrjtgxZuPtDw<y7u9t<rIoJiEjAk=i>g?fJcJ_I_B`A`>Z:N;LIHID9H1K-M(K'H)G-FJ@J; WLRLRPVPXRUURURXVXWWYO JPILAN?O>P@UIR JXIVGVBXAYC\\IZ R+S+X0X1X3?<<<E5N-",
  小: 'aQeQiRnUsXuZu^seqepdj__V^S 6T<P<Q:c7f4e2d0a0_1[ O5R5T6W:X=WAWDWYVkSsOuMvJt@hAgJjKiMgNNN;M7',
  无: 'K_KUMPNPQQSTP[PbQfThWibjhimep\\q\\r^sctjsootlu_vVtPpNmKg G7I7J8NBhDjHjKgM]IMHJRF]Ae9m*t-p8e<_ASCKBJ@J:K6N4O0M/K/J1H6FDCE; S/\\/_4_6]7M5C6>7<6;4;2?1',
  相: 'a7f7l8p:r<pRrnnuixhxft_oamfkghfjdkZlVpToSmQfTRT=U;Y9 e;];Y<W>Y?XAXHZGaFdGeIdKcL[NXNWTaScTdUbY\\ZZ[W[WcXfcegfg?g< D,G-H/I;L:O:Q;R=OAI@HAICHFGMMPNSKXGWDoAt?s=m?a?S,b,_5U@D@A<B8E4C4@9=A;C.',
  除: 'Xa`cigjjiogodoZd ?aB^C`DcAl=o;l;h;e MFNCPCRDSFVF[F\\H\\KTLTRaQdRfTeVdWTWStRwNzLyDpCnJpLoMaMXCZA\\>\\;Y<X?WMTMNFNDMCLEJMH P*Q*S+U.R3Y7f@uGvIvJlNjM_FN8J>=L>R:X7Y0T/T.i/s.u,w*t(o)h,@,?-?/B/O7P7N3F3D89791>-=+;*9:2;0>0A1B3B5;?9C:F;HH8',
  恶: '6_7^:l2r1r0q/i Y][]_`edjhklknjpevaxUxJuCp?i?f@eDhFkMoZo_n`l_iY` FZFYIYO\\P^ObMcJcF^ cXjYp[r^qdmejca[aZ U+Y,\\.[4Y5U5TB^6c8e;b>UHTKVKbJgJmOlSiTcTSSPSNULTFU:W5Y2\\1\\.Z,X-V4S@O@J=M;M8K6G6B7?:?=C@AA?B6>7;694:2B/ N5K5G5GNKNLL',
  务: 'HOLPMVRWXZVfSpOuJwEoJmMiO[LZEe@j:o1t2r?cB]B\\B[>\\<\\;Y>XEV D-E,H-J/K1B9A;I>O7M5N3Q2W4Y6Y8S=PC]KwSxUwWl[h[XSHIAO;S,X&Z*V=JDE>=5C3D3C5?=6',
  尽: "AjAiGgPiTlUoUrQvKtBl DSGSNUOWO[L]I]AU R.U.W/Y1Z3Y6U=V@VBUCPBQE\\NeTuZw]kbha_\\XWRPIDGC@F:U4_.e'i0[5Q9F>2E/ N4N2I2E3A6B:C?M<",
  抽: 'X1[1_5^EmGvLs\\qalhfkembl^g[fTfOiLfL`HN@W?h=n9s6s3n/k.f/e2i8i9]-d)b(_)]-Z9T:I9I3K.K/H1F:C<7=4>4@5B8BAGAJCIFGGBGAPHLIJJIUEVCW2 bI_I^I]PcPdQeSbU]V\\^bac`f[jMiK VJUIPJKLNSVQ UYUVPXP\\RaU`',
  薪: "3e5e6f7j5n3q2q0p0m1h >+@+A+E5E9F<FBLAOCOELGLJHPPO_>c@cD_GTNVPWS_R`MbLeNfQqPsRsUpWgWdvcy`|^{^y_XXZWaTiPnGrEsKkEfDpAt?v<q9n:m>m>l?_7b5b3a8^?[@WAVCWEZLYM\\M^F^EbEcJcOfQ_QXQTKT@U5X-[+Z+X-W9S7M8K=M=Q>QCMGG=H9I6G7F?C<?=>?=B>A9<::7?2=- V(X'\\+\\-Z2c2d3d7a7W6P=JAQ5",
  止: 'K/P1S4TGYE_EbFcIbL_N[OWQSNRNQeqetiupnp[mOmMoGn7p/t*q)o*n9i:M;H<H?L@gDgEdGeIcJ6',
  沸: '=T>R>U7h9k9n7q3q1o/i/e2c -H3H5I7K7O4P0O-K,I :9:7;6A8C:C?@@=> Y)[*]-]6g9h<g>cE\\D\\LkMqOrQqVm^dhbh\\`[rXzWzV{VqVPRRP\\KeFk>p=qFdK\\MULTIVB^AXEPFEHEJGNEN@L@J>O;P2S5S9W8X- _?`<^;]<\\@]@^@ W=V<T=S@SCWB WIVFSHSNVL NMNKJKIQMP fP]P\\]c^e\\iVjQ',
  斩: 'a-e.h0h2f5Y;S<U9 =+@+B.?5K5M5M7M;K<D:>;:F:H?H@BAAB@EBFGJHKJKLFNFTOTQVRRSBT=W?YG^EaBgDoCrEsHqJgKfmduay_v_q_J[KYMXRVWR^McJeN\\FZDiCmBo@k?Z6\\/`-`,^,\\.Z6W?U?N:O6R4Q3M4I7C9;5<3;3:57:6',
  草: 'W)Z)^-\\2e2g6e8Z7Q@[A_C`D`F\\OXUTVQTMUQVSZeZkZl\\m_i`Y_S_RrPwN{L{LzKtJ`D`4e1c1a3_KZKVMUJUHWEV?EADL@P9I9I:J?H@E?B;>;<::8A4A0@.A,D,F-I3S3U/V* WDODEGDIEIIHNGQGRHRKIMHNGPNNTNVLWGWE',
  根: "].`.d1f3b<`F`I^LWNSQOQLhX_UZSVTRURYU_QeKgIhIlNlPkReT]Y^YhaufxixjxkqmmojocjY`PmMuIvGtErDlEiHdI\\K:L8N:O<O>Z;[3O5N3R1 XEYAXAODOLXG :;;0<.?0A2@:F;H=G@FA@B@E>JBMCOBR=S<m;p9r6o5j7Z7U3Z,_'b&a'^0S9F9C/H,G+F/B9>",
  事: 'I/J*K)R-R/j/m1n4n6l7b4R5R8Z9`:c=b@^C\\FSFRGRIYJ^IaKcMcQkRlWjXaW^[`_`a_aRaRlNxK{E{Cw9m:mCqFqGpIjJbAc>b=a@_J]JX:[6Z5X5W8VIRIM@P>O>N@MIJIHIGDGCJAJ?G<<@:I8I6I5@659170524H0 J?I<B=@?BDJB W<R<RAXAY< YNRMRQXQ WXXVRWR\\X\\',
  半: '=3?2B3F2G<C>@<<6<5 K)M)Q,R7Z.^/a4`5^6U<Q>S?]=aA^DXDRDROcNjMnNpRoTnVdTRUQsOyN{LzKrJV;Y4\\/Z.X/W9SJPJFDG@J>H;F<DGAJ>J,K*',
  倍: 'OX`WbYf[g^g`aiclcnbpapXnRoPpOuNuMtJnGaG]G[IZ Zg\\`[]U\\O^L`OiXi Z?\\=^=a@bDbE]JgJmIsKvMvQtSrSgP[PWPSTNRJRAU=T<\\<r:v9w6s5n6c7P9K:K<K=M>O?OKMIFIBKBNEPLWE O.U/X1Z3Z7a6e7g9g;d<Y;O=K?H>G<H:R8N1 @-C.F0E6@:3L+T(U8<',
  步: '?PANCPCWC\\A`=^<U MKOJSMS\\XU\\N^LaLePYcMo>x5{7xKfOaK[LK M*O*T,S4[3^5[9V9S;RClBoEoIlK^IQH>L7N5P/N.L0JAE@C@3C2F4F=FDKDL0',
  高: 'H[S[V]W_SdUfThRiJjGlElCg@a@^A\\ N_G_EaGeJeLc E)K*N+P.R2b3d5a8X8Y:XSgXk[l]igcu\\{X{VyUsPnRnZn^k`da``\\^ZUXNXEXBZ@Y<[8]7_;o9r8r5n2\\3ZATAN@LAKBGB?A=B;F9H:H?P=P7M9H8A:<<:<8:89;7F3C+C* PEPCPBIDGFIHNGPH PPPMGOFQFSOS',
  升: 'H0J/M1N3N5A>:@;> U*Y)[*\\,]8\\@]Bj@mAnEnHlI^I\\J]t[yX{WzVrURUKNLJNG\\Ce@i5q8j?`AYAP>Q7U1S/Q0P5MAHB@C?F?IETDT,',
  突: 'JFLFOINUUURPSNUNYQ\\TaRdTgVhXhZd[aZ^YOZRaXh\\klrntmvdy`y\\vUpKbGkAr4y1z8t?lCdF\\D\\?];^8a5a3_3\\;YGWIH BAD?EAGBGF@L9P G*H*M,N2O4d6k9m;m?kAiBb@YB\\F]H\\KYMVKN@O@S?YB^>_<_;X:P9O9L;J:H9@:9=6I4K2K0I0B597798G4F,',
  飞: 'I3J3N5Q7N>NKOIW@Z;^=^CSK\\O`RaU`X^Y[YWUNNNQPXT\\Ybbggikhmdn^o^qhsnqrnuev_tTmLbI\\FUEKF;C;<=8?4B2A0@0=68',
  猛: 'X0^0a2b3a6]8Z;\\@hAjBkEkGiH]G\\LYVaVjYkYk\\iejfsfvjrndlWmNnFqDq@o@mAlJiG`G]IZRWMNTOVGLJIJGGJEVAT9U7W7Y4X3V4N7L6L4P2 W]WZS[TbTfVc `[][Zf`eb] O]N\\J_MhQgPc A/B-C-E0F2>>?ED@FCGE@P?e>n<r6w0p/l6l7j:a:[:Y7[2a*e(e6T:N9D-N8=6:38365585<8',
  进: '2:3968;9=;=?8E6D5?2; W+X+\\/^7b8d;b?^@]HdGiHlJlMkOjP_P]Q]fZkWjVhUcVSUQNRJ_DgQksmvnvomuhyTvHr>n7l4l1n.r,s(o*l0g3c1]0Q*T(R(P2J7J8M8Q4W3Z4[5^9b:e@fE[GS?V<T;Q<OHKHCEDBAB>I;I4J2L3N4P7P:U9U/ UEUAPAOJUI',
  挠: "<0>.B1B4A9G8H;F?B>A@@JEH@P@j?m=p7v/k.h4i6h8c8X,b)b&^'\\*Y9O:@4B1D/C.A0?:;;4 Q-R,S,W6`3d5b9]:Z;Y<\\Ba;d>eA_G`GeJjKlJnEpEoLpQnUkUdTcVaX\\W^[]f_kbmfnlnomrctcxnvsswmxdw`u\\rYlXhX\\[WSXT[RcPhIqFsCsIkM`NZMZJ\\I\\GZHWQTaRZLTOOOWGS>M@K?L<Q8P0",
  一: 'fKiJoKsNtPtUsVrWbUTU>V1Z.X*T,Q6O',
  把: "Z9a9f;h=h@dEbIaQ]RTSNTJTI\\KbMeQg]ghgpdqatYuewhwkwmsqlres]rSqOoKlIjGfFcFUGCHBIBKEKOONPLR?O@M@L>L<O; \\>U>VCVKZI\\E ;0</?2?5?<E>F?GAED@C?E=NEI=U<Z<l9s5u+j3k5j6e7[3].b,b'a'_(]8S8D0G-E,D.C9?92",
  蹬: 'MeKbNaRdSgRiQiNh \\_^^aa_e[j`jdijilmkoSoGsDqDoEnRjZc ZO]O`PcS_X^][^U_R`Q`P`M]KVKT ZTVTQVPXR[S[YXZV VIYI]J]K\\MRNNMPK Q6T7U9RAMJIO?W9Y9^@\\B]A_=d7f-m,n)l&j%h&f+d*T,T.T0a3`4]5M6L9M:Q@QBOFJDEEAF@KEO<N;L<J<H;H: <5A5C6D9D;B>?C>DAG;J;K8K4L1P/L*?*<09<6 ;<;;8;.>0F2G6E W2W1Y3]:`4c6d9c;_?aAd=i6m:n;l>j?dDdEkKvRyUyWnYlXgS^H[CX=',
  腿: 'J6L5O8P>N@K@H;H7 4281>1B2D4C=CGLDNDPFQINKKSLXP]PaUcYdwgyhxjoojo^mLfEgCeAo=s<s9q7m3j:j<h=e=U:W2Y0a-f)j%n*b,\\/M1924 <585475<5C8B=C=9 =R<I4I4Q:Q<S KaGXFQFKCNCdDdEb ]1e1j3l6i<gDfFdHbHYKXY^T[Q[O]NbPiJkKlNfRlVmYn[l]i]`VVbS`S^TWU8W6W3 a6a5\\5X7Y<a: aA`?Y@YFaB',
  顶: '^i`ieilnprpuowlyiy^k [O_R`V^a[gXlSoHvDwOmVcW^YR D<M<N=N?MBACDEDGDbCe@j;o7p6o2i.e-b1d8d:c;`=[>C2F/D.B4? e3p3s5s6q9i8`9`<YB^BfBiClEkdjfeidhcdbbc`cF[EWFUGUKTaRdPgOeN_PJMKX:T:Q=O=K:J8L7U5',
  牛: '>7A/G3H6G8=A6E2F8? L:M)N(Q*U,W/W9[9^<\\AX?V@UMcLgKmNoPnTlV`TWTTUStQzN|LwKsLUAV9Y7[0X/V0T:QLNLCICE@F>L<',
  角: 'H0M(R,R/Y-^/`1_3[5R<_>b@dBdEbJaQa_boat_x[|XwSsPpTpXpZo[mZFYBQBREQIUJWMVNRPQTXTYVZWXXRYQZPlOpNpMpKjJ[F\\B[Aq@t>u<n=a?D@CK=R6T3R0N2K4B;:? LCICBGBWC[DYLVLQGRDPFNLK',
  缩: 'C^E]F^Cb2n/o+k,h bJlJmLmNlPdO`ShUlXkmirfuar`o[oYrXsVqVpVXYT[PVQUNXL aY^Y[\\[^a_b``cZdZjdid]cZ SDTCVCWEXGPTRUSWQgRqPuNuKtNXH\\G]F\\ W/X.[0b8i9r<t?sCpDdEh@h>c<]=X;U;O>LIJKIJGHHAH@G@@G7S?QAQCTCX;Z4^2^/[/X7K.N+L*I,E0@;1=1?2@8>8>9<84B5C;B>BE8I:J;N9V8U1',
  头: 'VdYd^fchhljoksjxfyawXjTg 8C=CBGCLAO@O>N9I7E B1D1L4N;L>I?E<A5A3 T+X+\\/]2VQgPmPoRoUmXjXeWTWSXMeGm=u8x5y@kJY>Z8]6_3a/]/Z1Y5W?ULRQ<',
  火: '4J6J?D<M=S:W8W6V2N3J FFH,K*N,P.NFOMQLXE_<b=hBiEeIbH^IPPUZ^fdksssvmwgzez\\rTiN`KXEa;l4r+u+t7j>aCV',
  子: '=/E-S-V,X,^0`4O?THmJqLsOqRnTeQZPVPVcThRoOsKvGxDwBq>n<iGkJiLfN`NPBQ3V/U+R-O0MLIIAI?N;S2R2J2D3@5=3<0',
  顺: '\\g\\e_digniojqopsntks^i =>>=@>B@BCBVA\\@]=\\<W 3;4:5:8?7V2c/g*j*h0[2R g4q4s6t8s;q;j9`9`=]BjClFk^ichdfeb_cIbG_GXHVIT^SbRbP\\RHSEVDWBZ:W:R<P:P8R7V6 GAH/J-K-N.O1N<MYMlPiVa[N]O`Q]_YgTmNpLvIwGtEpGb',
  手: 'Q(T)W+X.V0Q4S7T:\\9^;_>^@]AUAUKoIsLtNrQqQaPUPSqOwI|Du;n9l;kEoInJlLfLR?T4X1[-Y*U,S/RMLMBICBF@D?AB@L<L7K7><;<',
  牵: 'NKRKSLTPXQWUTWS[_[a\\b^a__`S`RqN{MxL`Ab<e:e9c9a<`L[MUIWHUHTAZ<^;]ENHPIRKRMQ B5H3J+K)M*O,O2V2\\3]5]8Y8N8K?GESDN=P;T;Y=]@]B]EeHjJlMkOiP^T]SaL]JRHEIAJ:O9X7Z5Z3W3R7K=I@FF<G8B:?8?6',
  鱼: 'cnimpopqptovnw]tJt:v5x2z/x-u.t2rFo F+G*I+K,M/I5U4Y6\\8Y;METE]HcJdLdVbb^hYlWkQeOdLeIfGeFf?k=g=d;a9T9LGELAQ9M9F;D9C:;B7B9?@5 TKMKPMQOSPTRTUQXQ^S^UbW`Y\\ZOZL GRHKBM>O?VCT H[GXCY@Y@^BaEaG_',
  醉: '8];\\>]?_=b6e1c0b1` :R=R?S?U=X6Y2Y1W2V U*V)X*\\-]3f3h4h6g8b7f=bDjFmHnJmNjNaGaFZL\\N_SnRqTsVrXpYbX^Y]p[yY{WyVwUYL[I[IiFoBo=i<g@gBdBQ>O<M;C9C6M0T/i,i+d,[/F.C5@5;6989:?;><:<7580;-8-614:2F1K2L5L6A7@>G@ICHHMCQ;S;T<T?RDVGXJ]Aa8Z9V8Q:L9M7V4 BB?B>E?IAJBJBH 5D4C1E0P3K PGOGHLIVVTVMRJ',
  竹: '>R@QBRDTEUEeDjBn?m=j `IbIeJfNemdrbv^x\\wZtWrRn]o^n`l EEIDNENJFMCL?I <9<6>6C;AB7O-Y7G:@ Z1[-\\+`.c1]@l<p>q?pC_G^F[DTLLRRIW=Y7',
  拳: "=0=/?/E1E4D7A7@5=2 H.J)M*N,N4R0V*X*\\,\\.[1T6[7[9[;Y<S;M;JBMAM>N>P?RAgAmBnDnFmIlJdGXFWGbQlWv[w]w_o`kchba^YVOFIF@SGPMKOKRMRNPQMRPVVVUZQZQ^_^`a^cRdQoPtMxG{>u=rCtHrJlJeDe=g:e;c=bJ_J[B]@[AYJWIS<X2_(d'd8S?K@I?I7L3K1H2GCCE<B<>>==<;?9F7",
  桃: 'N<O<Q>SBSHQYN_JdEhBiI_LYLWG\\E]AZLPNONMJLGIJFNG Z4\\4`7^Ie?h?kAkCiG^O_PfRkVi[g[_U_[``bddeofrcu]vdyjwmtojobn^jZdY\\YTXSYP 90:0<0?4=8>=B>DBDCBD?C=D?H<NBPDQESDUAW<S;h;q:s8t5r4k6c6U)c&e%c.X7F6F.J,I+F+E.D8@84',
  雨: '@EDDE;G9I;K>KCRDTAWEeGjJlRjhgpav]xYwWrPnNlOk\\j^e`Y`O^KZJVJ[P[QYTUVSXX\\Z`XcSdSaNYRQPNOIJHIeGiDjCiCfCI=J?KAMAP?S;R8W8X=[>^?a;d:c8a5Z9P9K7K1N0P0R4l1o.m,i-b,L7G T2U2\\4^7[:S8E8>::=4:56:5C3',
  瞪: 'HcIbNcOeOhMiJhHf ZO\\OaPcRbU^Y_[^^a_ba^eYhUjeikjnkmojqep[oLqFsDrApBnBmQjVe[^U^Q_OaN`K\\HVHTNQ XTPTMUMVOZPZVY T1U1V1Z6b3e4h7h9`AfFoLyPyQnTgQ]IZLSLOMLJGP>V>k;p9q5l6j7h7d/i+m%k%g)d*b-=-:28<7A;@BA@GBJ9F:E9E8H6O5R6T8MHVFZEYCU: ^:\\:\\<]< 8?8:3;0=1?2F8E ?PDI?C>R 8K5K1M1Q8P 8Z8W7V0X0`8]',
  眼: '16;3A2F8DBBf?i;d9`3b-g(f&d,_0;1;3A6?;?;748/:.8 ;F;E:D2G2L:I ;S;O2Q1W2[7X:X Y,[,^-e2aJ_L\\NXLQPZU_PdJgIiJkNjR^Yg`wgxixkqmnomoej[_PoMuIxGwCrCoElHbJ6K5M7N<R:V9W9Y<X>W@NAMIWEY@Z1P3O2N1Q/ OROPNPNQNiZ]W[T]TZVX',
  泼: "7W9V9W2i0n1q0t.u,u)q(j+h 'L)J-K/M0Q/T-T*S'N 4767:8<:<>:A8A5=39 ]5a6e8f=d?b@a?Z9Z6 N0P.R2R7PB_@bAcBaFVFPGMPXO\\P^S_VY`hhvmwnuqorktht]oSgJoCq?q>oGiNbIZ<k5q3rA\\HJHICJ<P;M;HC<D<E?DDJC VTVSRSNUS[",
  墨: '@4@3B3E4F6F:E:C9@5 6[8Z9[7b5e3e1c/a/] aXfXm[o^nambkcibd\\aY AXEWJYK^L\\N]Q_RcWdXeYgXiSiRpfrgtfydzZwOwBx:z8y6w8uDrGoInIjClAk?j@gIdJ`HaF`AY PWRVZZX_V_T^PX H*O*[,`-d0e3]BXFWIPIOKOMPN_N`Q_TNSKTFT?V<U:S=PINIJCK@J@IAHIEIAGACBBDAF>B91:/@, K.H.B/=1=5A>F=I; R.N.O/P3S/ X/T.V1V3U6Q9P;U=X;[1Z0 SEVDRAP@OD',
  逆: 'UCUBWBZDZM[N^N`FcFgHhKgUeZ`\\][\\U[UU`ReNiVl]msnuoupjzXxAq8q2t0r.p8i6g2\\2T,Y)W)U4M8L:L;O8U7Z8\\;c?gIiNaQVFZDXCUFPHHIGKHNKNQROTD 44:5=6?9=>;?:?6<3835 H/K/O2P5O9M9I6G1 \\*b+d-d.^5W:d9g;f>d?^>U?IBHBE@G>R:X1',
  水: '>H@HDKELCV?_4l.p(s0j7`:X<P6S0X-T-R0O<J G,I+L,N0N3MIPNSNYG^A`<c<e=gBfDcGSQ[Zf`tgvivkkofnXcR\\MUMnJuGxDx?r;n:mBmEkG1F-',
  须: ']ichiimkspqvmxkwgs^l]j BNCMEMHQITHW;h0q*u,q;\\ ZK]K_R^][eXjUmFuHrQgUbW[ >?A=EBDE@J:P2U/V0T j/o.r/t2s5p6g4]4_8Z=e>k?mAlcggdbdCcA`AZAUDSUT_RaQbObN`N]OEW8X4L7J7I5L3V1 @,A,D/E2E3@88?2A2?88',
  茶: 'VgZg`icobr_s\\rUh =d?gDd@l?r=s:t9s7m:f JQKQMROXRWWXZ\\W]T]O]MuKzHyDrGpH_@b>a<_HZIT <.>.A0B2E=EADCBB@?<A8?9<>8<1 U*X*[.Z6^5c5e9e<Z=V;MBMC^PkXt[v\\u]ibe`_\\XVKF@U:Z/c(e:QECG>J>K@L?S2',
  笑: 'RBTAWBWFWHQLSORShQjRkUjXiY_XSYSZT\\]gjpqrrtrvpwmxizcxYpPcLiCr3z0zAlEgI`J[@];_7^6[7Z;XKTLM@P=P?MMF \\<`<f@gCeFdGbFX>Z< @1B.F/G1L1N3N7M9K9E7@<H=I@GDEECC??@<3G,L:<>5 W*Y*].]3`1g0h2h5g7`8Z6R?HGR9U2V*',
  个: 'FQFJHHJHMJPONWMtLwIyGwErFd H+I+O-O0M5S8cCwMxPlTeQ\\JN;K98N/V&Z&X2M9DB5',
  呵: 'P@V>ZA[CUMWOWTLVKZJ[HXEHCFFC QFREOEHHINMM /8;6B8D9D:C==G@I?N8N1P1T/U-U,P(<*: 7@::3;.=.B0J4F n.s/v1v2u4t6o4d3g6i:gAfMfkepcsau]v[sRmKfSj[k_f`_a3V4O6H9D8B6E4J2W0g/',
  气: 'MKRJUJVLVNTWU`Vd[jbmenhmkjnaojrmrqqunyj{cz[wUrQkNcMZOPNOBQ<T5X2X1V2T;OAM I>M<P=R@QBIDCFAF?E?B?A P.S/U1V4U6M7G9D7C4D3 >)@*C,D-C09=.F,G94',
  成: '7P6F<K=RHOKPMSKbGhClBl>h:d6i+r2g6]7W EUETDT=W;aAcBbD] [1_1d5d8b:_;Z7X4 L+N+Q-S>Y>Z?[A[DUDUIYVZV[T^K`LeQdT`X]^^bdhlmokqdsqrwpyjyev\\nWgJpJnPgTaPULEEFAI=FACL@',
  霜: 'SM]McPdRdSb[as_x\\y[xXsVrUqRqNsLrNP XPUPRQRURWWWYYYZX\\R\\Q`QaV`XaXcWdQeQhQjVjYnZm[jZTZQ AQBLDIHMGPKQLSLTHUEZJ]J`JaHbE`CjCuBw@x?t@d@a6k/o.o8d?X=X8[5Y6X8VAS ;B<BAE@H?J<J;J:D K+U+X-X0U1P0K0L1O5S6U4W4X5e7i6p9q<pAlDhBfB^Ec<[:R?\\D]H\\K[LYKNCKJIKGHF9A9@:C<C?BA@B?A<;9=5?4A3I2L0N.N-J-F3:5:=7G6I0C2@0?/D- S8N8M?Q;',
  毛: 'C;D;H=J@N?S?U@VBVDTEKFIFHLHOWOZMbPdQeSdVaWVVKVHWGXHbJhMkTm_ngnjlmiofq`tgukuqttmxfzPxGrAk@f?X6[0^-])[)X,W@Q@I9L6J5I6G9EAB ;8J*M+O.P1L5I76?5=',
  护: '>5?0@-B,D-F0E:J;K=I@E@DJIGKGCSBmBpIfL^PNQDQ>U;[9Y6X1X/Y-\\-a2b4c9n:q;s=qAkFiIkJlLkO_N[OXPVSR^LjCt@u<w7s1n0k1j9l:k;f<Z3e1d,b+^,\\.Z<P=A3E0D0B2?>; f>]=X>W@XBXI`IcHf@',
  体: "5>;3<1?2B5A8@;5G,O'R'Q Q-S,V0U<V=c=e>f@fBdD[CWCVFVHaUm]vbxdvengmiigaa_dTeRvQwPxOwNvMfIgFiCgBeCbE`N_NSB]9e8g8l6o5o3m1i0h2e4P5K7J:N9_?YGOLEJEGFCH?G>F@CBAN>O3P/ VVUTU^]^",
  掀: "\\4\\1_0c5_EmDnDoGnJlLiPgQbUbYg`wmxnvoopmpfj`aZiQnNsLsJoKbKNFPEXC^:h9q6s3r,m+k,j0j4j5[1^*f&c&a'_5U6J3K2M+I6B7581:1<3;>A@BBH<L5M5Q8P<HC=I<H>E;F:I;O@L:T:e=b@[BUBGEHGLKJKHMFNFPHSGYG gIfH^JYQQYQkUh[_\\[^MaLbMbTfM XKQMQWTS",
  锅: '\\Y]X_Xh[gbecba\\\\ BHEHFKEL?N?RDSFTFVEWAX@Y>a>f?fG_H_H`?o<u9u6s6o8k9\\8[4_1]0\\2Y:T:Q8P5O7L<J W2e1m4n5n:i<f@fF\\GaLlNpQrSplmrjudxcxat]q\\ncnemfkiaiWiSgQbP_PV^NeNiPoOqMqKpJlHYHTJQNOXLYGXGVISGO;N5Q3 a6Y6T8S9VB[A]@c7 WQVPSQMTNaSZ ;3>,B.D0D2C4A5=<I9K;K>I?>A;@3K/O,Q-M4B',
  俯: "^XcXeZf_ccab[\\[Z gAh@iAlCmKuKwLvOtQoPnQm[nojufxex_s\\ndpfmgafP^RZTXQZN[NfLfD T,Z,^-`1a5j4n4q9l<h:^:T;O=OHMTSKX@[B\\E[ITQWTVfWiRnPlOfP`PUJZAe<i<k>m=q:s8s6q4l7[8L3R-W)Z'Z5E<7>1?0=/@.B/G3D7;G=J?M=Y;e<fB^FUHNJAK?J<K;L9V6V4Q-R,",
  冲: '95=5B8C;A?>?;=8886 U*V)[.Z2Z8i9n<o=kEgIiKiNgP[OZSYoWxU{SxSsSOOPNTMTJPED9V8]7_4`2_0[/XDBF=L:S8S. SBR=K?IAJFNLRK ^=Z=ZJ`IbEc?',
  以: '\\b^bierjqpotluitbk\\e\\d 0F2F5H8L=\\HR>e7m5q1t0s.p-k-h/f1f4d5`5Z3O/G C=D<H<N?PAPELGIFDBC? ^;`;f?dHaP[\\X`OhBp;qHhP_XP\\>',
  静: 'X.Y,[-].^/]1[3T8K?L> :+<*?-?3F3H4G8A7?8?;C;D?D@@@?EGEPEWA]:^8\\7\\4^4b4e4g6g;]@eAkDlElIsIvJvMuOoNlNjSkWiYeZaY^Z_k^q[wVzUzQuLrGlEqAu<o<n?l@i?S>Q8R6S6W;V<V=X<[5\\4_<^<_=a;d4e4o3q2p1k3T3Q5O=MDNGQGbGhHkPnToVnWjWZQ\\M[PXWUXPRQLSJRMOWKWHXESGPLIJ@J3K+O(M)K*I9F9A5B2@5>9<97682:19082593 bE\\EYE_JbIcF aO`N^O^T`T`S',
  制: ']=_<a@aJdHeJdN`Z^\\[YYR[L[= k.l.o/q4p?pOqonujxgxdwar]ncniki3 E,G,K-K5R4U7R;J<JAXBZDZGZHXIQGJGJMVPWQWVSdNiKdJ`N^O\\OSJRIXHpFuDvCuBpCSAS=U<Z>d=f;g:f8c7S<OCMCH9I0M.L-J.H4E3B8;:3?4@7D6 D?D<==6ECB',
  动: 'A1G1H5G8::8864 ]8`.a,b,h1cAnBqEsGrOpWlcfj`n[lYhUdHo;xM`UQXGSHRGRDLC?EBGBH7X=WDTBNCMFMHNMSOVNYL\\I\\FW?]8`2b1a/]0W6P<F5H1K-I+F1C;@K=R=TBYA[@ gFcFaG^RW`Zb\\c_ab\\iJiF',
  漫: '[Y\\X_Za[b]a_[ialtrusuvpwjzhzbxUoFw@x>wJqQkIbH^L_X[ W`ObTf 8V<P>P>S8b5j5o2r/s*l)h*e-d )F*F/H2K3N1Q/R,R,O)K gFhEpHrJrKnSe[`XVWLZHYI\\H\\DY?L>JMGWFeF VJVILJNLONPNOTSP aJ\\JXQdQeL ILIKFLCNHWMUJQ 7/9.?1A3A7@;=;::6:6652 ]*_*e-h0g3d7`>[DWARANCMCKBJ?G0G/I-O+ Y/Q.K0L6V3W3X5W8M;M=Q=X;\\0\\/',
  流: "DTESGTHWGaEh=r7uAdD[ MSORQUPjPkMlKhLd 9R:R:S3c2j3l2o/q,q(l(g WNZO[Q\\f^i`lemimokqjubv`wouspvkwbu\\qYlWe (F+F0H2J1M/O,N(H'G DHN=P>P?IHPGVEUAV@XA\\DaJ_L\\NZMWHPNKPGQBOBJ 4635445273<5>7>9<;:< K-N.Q0U7^6c7f9f<c=^;O;G=B@@??>?<L8K0",
  杵: 'V-W-Z0[2Z4MAHEFFGCN:T/ >+@)C+B7D6H9H>F@CADCBFBHGIKLZIZBY@]>Y:Y8\\6d3h5h:e;^>bAdDdHoGsHvIuLsNhMdMar`w^z]z\\uZNNQKQGQBL@l>n<m:g;Q*^)_(_6N;E<B5D2B1@3?<9=,',
  光: '=c@SASEWCd@i7s1w:i 9>::=;?=B;BDAG>G;E9@ FIF.H*N.O/MCNBR>Z2`5`9_;TEMIkImJoNkQ\\OQNSTR`RjUmWo_ohomnolqdtptssulydyYxUvPsNoMjMOCO9Q1T/V+T+R,PCK',
  算: 'KQOQPRPTGVEUES IKOJQKQNEOEL X9\\:`<`>`A]AY=W; @9C9G;G?FAEABA?< <.>+C/E1J1K3K4H6C44A0C0A87 U(W([*Z-X1_0b0e1e4Y6V4Q;JBVA\\D]GZMY`ZddchbkcndnhljfiYhYwX{V|T|S{ShLiJjGoCt<z9{9y?rBk7o2m2l3k7iDeEaG`JbKeRdS]Q\\K\\E^CcAcBFGCO8R0 REIFEHDJDZSWSISE',
  你: 'e[l[s^ucuetgriohe] DaIVKTLZJfGiEiCe WNXMYM]Q]j[sUwLmSlTkViWd <K=J>K@P>`?o>q=r:q8l:a:O \\>i>n@oAoDmGjIcM^N_JcC\\BSDRDSA A2A1I7J9I:?D4T,]*^)^.T6H P6S.V,\\2\\5W<IKENCNL@',
  倒: '9I9H:H>K>L<T;g;k=r<t9u6s4k8K T@U?Y@^D`I_L\\M[MXLVH R5Z5]5^7^:U;U<Q@KIMITGPMUQYQZSZTZUVWU\\Z\\\\`YbLhElAj@eL_KZHZFXLTMPMOEQCNCJDGGEL=K=F=E<D: @-@,F1G2F4?=7I.U)X5D mCo+p+s-u1tTubumttrwkyixgudscp_k`kfnhnjllim\\lJhRgYdYcYaT`QbLbDfEgKlF',
  霉: 'JPQPWQYRZTZXiYkZl[k^h_a^Z^Yf]h]k[mXmSvPyMzJzGvFtLrOnPlDk;o:m9k:f>_9`3b1a1`1^2]@ZCRFQ RURTMTNWPYSX IUHTFUEYFZJY R_S]L^J^MaOdPeRe F`F^D_AeHe =?@?CCBF@H=D L*S*V+W,V/S0M/N1U2X1\\3l9n:n=m?k@e@aAa@b:\\8Y=[A\\EZFWFUESBP@P=T7O7N9MGUGWIWLHMFL=U:X9V:SAJDDFDIHHCH8H7C8D;C>@=?98<7@7D6G4H2G0C1<57H2I0I/B1@0?.@,',
  鳞: 'AbEbGcHfGhAh:i5j1m,j-h0g H\\OQRUUUYWYYQiKnBsJiNeKaK^Q_R\\RXQVH`Fa cOeOgPhTlUmWmXhZh_q`rbrcpelchcfwezd{bvbc^cYfWeVdWbZa\\V]UbU b\\bY_Y^_b_ `E`DbDhFmHnKnNlPjOaH P3R3V5W;T;R9P5 :/<-=-?1>389/?/>0;2: Z+\\)_-_/^:f0h/j0j4h7d9^<a<i<m=o?nAlBgA^A]N[UYUXPXFPNIRGXBa@a>]<[6\\5^4^2Y/J/H1F;A@8?6?4A3C3G6I:H<D=?AFCJEJGIPQHUATAPALCJBJ@O>W=X< ?JBKBF>E>J 8H8F4G4I4L8K APAN=O<V@V 8S8P4Q4T5W8W',
  万: 'ONRM]NaQcSa_]iWqStPuOtJnFkDhEgJiPjTeW\\XTWROQNP N<O<S?TBLQ>c9g1k<[COK= g0m/q3r8o:\\9K;7@3D.B,?,>/;?6J4',
  点: '7i9i6m6s5w3y/y-w+s,l2l WpTkTiVg\\j^m]p[rYr BgHhOhMlLqKtHtFsCoBj cfeeigrmsqrupxmxjuch H+J+N.N4U4W4X5X8W;O=NCdHfHhJiLgP^Y[ZX^K]?^<Z8O7J8G<HFDG- TILIJJFI@L@MDUPTUNXJWJ',
  百: 'R/n/r0t4r7o9i7c5S4N=KB\\C_EaH_k[rWuTtSrOoMkOjTkUhVWUHQGIGGGDJCNCSPQRRRUQWPXBYCdPaQcRfPjKjCkBo@o>i?W>O=LF7C678591;,9*7+5-422',
  回: 'KDNCSDUEVGULQQSTSVRXPYD[BYAV=HAE KIGHDJEQGQ D7R7Z9d<m@oBn[lggoct^vZwXvToNgMgEg>i:g9k6l2h2U0F1?3=8: M=F<@=:?5B6E7S9c9d=aO^UaUcTfXg]c`\\aTbD`B\\@U>',
  春: 'G/H*J(M,N0_0b0c3b6M5L:U;U=SAKAJELEOCRE]F^I]LUJVKYPdYh\\uaxdxfwgliefZ\\XcYmXtVwR|LtMsQqQoRhRVKVFWCYB`K^L^L`KdCfBmKkMlMnLqCsBvAx?v>q?m?a?[>X3b(h&h5Y:R=M9N7M7KAFBC=D:B:@>=D<E6;74:171553F0 QNNJIJBTKQRR',
  声: '[HeIhJjLjOeWbZ[YSZK^Gh@s6|4{<qAiCcFLLJ ^L\\KZLYSZU^U`QaN QNQMNOLVLXQV T.T)V(Z*\\1f1i3i5g6^6\\6[8Z=b=f?fBdD^CWDRDNFMFKDKAR>S7N8I:G8F6J4T2',
  暗: 'TQ_RdTfVeqbv\\yXtUsTrPrMuLsJpJmL]KWNT [UTUQVP]W\\Y]Y^XaQcOeOmYlZoZp\\o]n^`^W]V 96?6B7E:E<CACMQJNENAO?R@UBVETIUJZC^=_<b=d@aD]HiIrIuLtQsQpRhOZNQOIPFSCSBjAn>q7j8c0e-l,l*j)d-B.=/=1?2K6I:I;:4:1=.<.927 :P6O1Q0W0_9\\ S,T*V*Z-]1\\4f5g8f:Z9R:N<M;K:L8V5',
  雪: 'HSNSWS[TaZa\\__]dZsVwPvGw@uDrOnRhQfGg@fAcEaN^S_T^TZSYLYD[>Y>W@V C0L-R,U/U0T2M3O7U7W6^8n8q:s@sBoChC]Hd>c>]=]@XBWF`KaMaO`P^QZPVPVMSJPEQCV<O;NNMPKQIOHLH<E<E=F@FBCD?G@IDMDOBQ?Q<P;L>C?>;?6B5D5M4O1Q/Q+N+H3=6>=;?8D9G8H7I4D2',
  里: 'K4P4Z5`7d:d>`M\\SYWQSQWQZQ[]Y_\\_a\\cQcPmimnnooprptovkwftctMs?u;v9x7x5w2t2s2r7pGmHc?e<b<a=_H\\ITGTBV?U:B9<;9=7E5 Q9H9><@EJAJ<K:P:Q=QAWAYBX:V: XFRFQMWL IKHGCJAIBPIO',
  红: '`FcFgHhKgNcNaP_\\^`j_s`uavduhtjpkdgWhNiJlGkFmDo:r4u-r/n2l?hCgFhHeSaV_WPTPROQMRKWH =0>/@0B2B43G=FH7M9N:N=AK8X@VDWFYE^9b2g/e.c,]-Z0X6O,S)Q(L*I-F',
  满: '=X@T>Z8f8o5q2q.l-g3c -H/G2G7I8L7Q5S2R,J,I :4@5B6C:B=?><<85 ^+_+b,f0d4d9j8m8o9q=p>m?g>c>\\HgIhLgOeOaM^NbPbTnVrYs[pjnpjucyax^s[p[ocoeifhag\\c[aVfRiSeObIgLoKrJsIrFnCZDYFWNTPOSPVSZR[N[MSNLQJPJNKMMLXI[>T>R?SGSHRIPGM?IBGAF@G<L:L2P3Q9[8\\.], ZXUWSYR]U_VbX^ NXLYH[H_If eZaY]^c`gbgZ',
  则: '@@A?CAEFDWA_H`MbPfPjMmJmCh?b<g8k3n0p8c<[>T>G X:Y:[;\\@]H_H\\T]XY\\W[VYUTVK C0J0N1Q3R6PBPZO]L_I]H[G3B3>4:7;::Q;Z9\\7]5[4W4S8693:2 e/e-h+m-n/mAnjnpjvhxdybx`tZmcmelfk',
  盈: 'W*X)Z*\\+]-\\0Y2V6_9d<e=e@aM_S[X`Xf[g\\g`alkknmonproukvgt\\tGu>w3{/w/t5q?o9_9\\CXRWKQRRVQYK\\A\\>[=V=Q>P?RBOGSKSNROPPKMBTBRGJDH>Q:T4W4V;M?DC3G5H8F?O>N8T.S-O.F/@2?1?0G, FEJEKCICEDDE O[I[KeN` E\\@]=_BlDnGmGkFfE^ Y]U\\TbNlWl\\^',
  大: 'H0L1Q5OG\\F`GdJdMbNXKOKPRUY\\bbhsrvtfycx^tXmLZGdAk7r/v-w:j@aC[EUFL>N9Q6O4L8JGGG4',
  梦: 'TZSUTT[T^V_X_ZYaWeWiVmQnKtEx@{<{>yErLjLiIfIaPc NLQLSPPUH]=dHV ^?b?nEoGnKlMhK^B]@ W.X*Y(\\+]2c1d2e3d6]7\\;\\J[OYRWRVPUDNIGNKFFCDPBV@U?P?E5O/S/R6H=<=;8=79A5B.C*E*G,F4L3N4N8G9F:F=L@OCT:T9R9Q8Q6W3',
  场: ']M_MaRY[Nf@mSY THVHWIXLWNMWA^QJ 8983<0?4>;C;F=F?EA>A=SFLHLAV2g0h*d*c-^5X7D6C4F/D.B1@7= a.c.d/g5^:UBcDkFsKtNtQp_ik`s]uYvVtTpPnOiSkYk]hb`gWiPiKeH\\GTGKJIJKG[4U5O7M6L4S1',
  夜: ':S;R=R>V=t;w9x8x7v6o8] WF^G`K]WW`Wb_gqlsnsomriufu_rOjIn>s@oKdF]EZFXGWHWP]SXOUNPONVPWLUKTIUG =@??CBCCBE5Z.a+b5R LCN>P>SBSEKPCW@X@WJG C-D,G,K.M2M7h5j9j<h>f>U<A=5?2B0B.@->.=/<79E7',
  航: "TJ^HcIcKaO`V`^accefgjhqgseu]wjuopqkqco`l\\f[a\\LVMUZRcMjFmP^SL :H<H?H@J@L=M;L9I C=I=J>J@HEGONOOPPROUGUFnDr@u:n?l@iA\\AU:V7X7[=\\>^=`;a6]2f,l)n(m0_2Y+\\'['Z(X2T4D6F7I8RAPAA8B7A:? U2V1Y2^4`8_<m<o=o@lBdAZATCPENDNAY=U4 ?0@/C1F3F6<:4?",
  濯: '5]>Q?R6g6h9j9m7p3r1q/m-k-f +E1E4G6K4O2P/N*H*F :.>.D2E4D8@::;<8<5:28/ d+i+m.k4iInJoKmOeOcPcRhRjShWdWcZj[k\\j^i_c_bglfofsitksmqm[mQoOoNwLyKyIwHsIX=b9dGUOHOBGGDGCEDCM;Q;P7N:I:H9H7J5M5Q6P1I2I1L/T-X/Z1W>WEXFZE\\FcKbG^D_CbBc>\\AX?_:c9c6^7[6Z4`2d3d._/]-`, QPZLZJXG [RZPSSOQNRPTObOkZhZbVbRaV^[\\[YWZSY[T',
  缨: '>\\@[A\\@`1m.n+l+i,g L.T.Y0XDVHTHRCR2N2K3K>KFN;O9P9P:P?OHTJTLSPMLESERHLGIFEH1I/ 8.:.=0=2950A9??7A7D:C<>B4Q;O>O?P?T=W0^.^+[+U4G*L(J(F)C0; a-h-k/m1lCkGiIoMoPmSlSbKaJbH^LYQYUYX[X^UaXtXvYu[s_g]c]a^^fgmjpjtgwdw`pXlQpIsEsQjNiMeMcO_EcBaC_F\\RYTR\\J\\8]4\\1^. e0b0^2_Cb:c9d9e=bGhIfEf1 Z_Y]V^TbXc',
  打: "ZVYH\\GbLak`p]tZvVwMoUnYkZd QCl>u@wAwCtFmE`ESGNJJHIFMD <-=,@.B1A<H=J?IBCBAC@NHJJIJKDO?T>r=u9w6v3q/m0m5n7m8[3`.e,f(d'b'`(_8S9F8F2J-H+E:?;1",
  怪: "RUSQUOXSYW_WbYc[b]Z^YfefhgjjhnfoUmLpHqCmBkCjPgP_L_I\\KZQX 'O(L-B.B/B0F3E3F0M.X+X)X&R V2]3^4`6`8ZCZEkLuOwQwRmWkW`QVJOPHTAV>U=T>SGNQFQDL=N;U@W;W7V6O7L6P3 90:0=2==F>G@GEFHCHAG>C=C<N;p:s7t4s3q3k5^76",
  贼: "6N7N:Q:T8e5k1p+u'w1g4S /D0B3D3E2Q1`0f/f-e,_ `4a3h3j5j9g<e<`8 S.T-V-Z1Z>[Ae@jBjEiGgH\\G\\J`TbOdMgMgOiPjSd]falhpkqkshubucvmxqwtuvpvjtcl^eTmNpXd[_[^YYWZSYR_PfLlEr>o9j9g?fBgHkIgK\\H]E\\Cd?e=d=a<=5=/?.?.=3;9:@;E>F@DFEYKVNMQPRTWSWRUHOILKJKGJEHEGHFTBS4",
  强: 'RITHUCXC[D^HjJnLoNnRg^f_a\\]]\\edecae`larlrpprnslsgkVmOoIqFqEoElFkTgU]P^PcOcK]GOGMIL URTMONLPOXTW aN]M\\VbVdO >0F0H1I4C?BEAF6G6I5O<NAPDSEWCdAl<t6w1q,l3l7i;a<[<U:T5U3V/\\-Y,T.N0E1C:@<>=<>5;56757363371 T-Y,a-c-h0g6e=d@cB`C]BVBSDRFQEOAM6K1N. \\1W0Q2Q4S=\\;_2',
  暴: 'G*V*^.^2[8W=T>S@SAXAYCVFRFRJgIkKmMmNjRbPTP^Xq`sascsdodgg`dX]Od[j]l\\oZqXqMiMrLuIyGzDy@qEqEpFb;s8r6o8lAd=_0i,k+k5_<V>S6V2X,V,S3PALBJAH>H<G=FACBB?A=>8/=+ P-F-B-=/=0>4G0K0M1M4L4B6>4@:J8P8T/S. L=C>F@FBHBKB KHJFGGFHFKKJ OQMPFQFS@Z?\\F`FVGUJULWNZN_TX',
  揍: 'WlWk]ldpdrcu`w^w S+V,X.X5c5e6f9e:c:^9W9W?]?_@_B]CWCUIWIXGZHeHhIiMhNfO_M^M^NcUk\\raxdxgliigdcddbf^eXeTnJuFwFvNmPgPfOfGiEhEgJeQcR^S]V_Wbca\\WXMTMROL[PYVT[W[Y[[X\\U\\I^=k:w8x5y/q+o+l*k1m4l5i5\\*d(c%`&^)\\7S7C4D1F-C-B2>7=9/:.;.=/>0>;C;E>DA?A>B>NHHGLLJODKDJDJCP?Q:J<G;G9I8R5 FOEO=V=eD\\JRKOHP',
  玩: "NLOKQLSMSOR[OdGlBoIdLZ WI[J]M\\R\\]]b_fciihlgods\\wiunpqgq_o[lXgWd ^CdCjDlGiJ\\HUIJKFNBKBJCILFTD 5A6=:?;@;E>F@H@J;M:YBWDXE[C]=`2g.l,l(i'e4\\4R4P0P.P+L4H :6?5A6C9B<:<3>0=/<.:09 W3[3^4^6\\:U:Q;M8M6N5",
  家: 'L@RASBSDNGFNNRORWLZF\\F_J_MUVUW[\\kdnfmhcl[hSaQmNtIxCz9pDrGpIlKfKXJXF^Ad6l5l5kB\\GTESCW@Z6b3d3c<Y@S6X6W7SBKHEFE?G<G<EAC F*G*M-O2e6i:i=f@c@`?ZAY@\\=]8O6J8F7D7>8:;7C3H2H0F0A57E3E,',
  性: '.C0B3G1M2R,V*S(N X,\\-`2`5_?g?h?iAiCgE`G_MgMiOiPhSgUaU`U^`m`p`vbvftiqigiYiNjIlFjAgCdUaVVPXMVLTPQWOWHSHOFGN?SGFEI>E=C<L;n<t:w7x5v4n6c889-;-A1>6=@FAHBHEN7O5S8V;QCWA',
  价: 'JGNJPNOUKaIdDi<mBdF\\HS Q+S+V,W/R8Z;cBoHwJyLxMmQgN`I^M]u\\x[yYxVtWFXE[DR<P<O<GE;P;S:a;h<k;m9n6n4m3i3g3e4c5[5J+S%U*L2D=1?1@2B4C7;C8F;I<LG?O-',
  比: "0@1<5=7>8@7H9H;ECFDGEKDMBN7S6^CTAZ6h/p,q*p'k(f*c-b._0V KSLFL1N-O-Q.T1U3R=QRWI^;`9b9h@hBfDcFWUQZQ_RcThVi`lflljnipfs_t^ufwkwourrujw\\uWtSrPnNkLdK^G_KY",
  木: 'L)N)P-Q;^:e;g>dBY@R@QGZQe[oaudveugphjjij_bRRPkNvL{KzIuHO@Z7a+h(i5\\BKGBAC4F0D/B/@8=H;I.J*',
  土: 'I@J4K3M4T9SCSH^GcJcNaPXOSOQclcperhrkpmmnhl_kGl<o5r3r.p-m/k:hGeHP?S;R8O9N<LHI',
  荒: 'EjF\\GZJ^JmHrFsEo <Z>[@^?g>l8u0{6s9m:g;\\ OWRXVZVhVmWn\\oapiolmnhohqrnvjybyXwUuQqPnP\\ N/O*P)S+U.S3Z3Z7Z8Q8J>JC^BbCbG`IVGCGDQNOROTRTTRVIWAZ>S?P>I6K1N.K-JCCA>@A?A>?<;8;6:68:59-=/?3@4@8A<B=D=H>I=',
  名: '_3c4j7k9k;i=f?aGUX^VjTpWsZq_hkllmnmrltjubt\\tYvWuVxTyQuK`Df9n3q+sAbMVPRKNHJMGVJZD_;_9]7]5]4 f]^]P`Tn\\l^kcd S/V+Y,[/[5V7J@DCM8',
  秘: "j?o@uCwFuJrKpJiBiA :<<;=<?AEAHCFF?I=PBQGTHMLGMHNJMUJZIZGXEZB[=W;p;r9t8r7m8Z7Z1`+e'f)c1Y7L1O-R)Q'O+K8D R<S;V>X>YCXHUHSFR@ _2a2c4e8e;bP`[d[kYlVjMjKmMqTuXvZv]sbneef[dOmJoV`RWQQQMRMSNXUYXZW\\M^>]:]8^8^3 ;4?1A0D2D67<2>3:",
  酒: 'V___a`bcaf_fVfOgKeKcNa UT[T]W\\YQ[LW >L?K?L6b6d7f7i4m1n-h+b0_ +?.?5A6E3I1J,E)@ 8,<,@-B1C4R1h-q.t0t3s5q6h4\\5]:e<kAjNlclijpdxbxZnZm`makbhb\\aQZNXKW>U?THRLIUHkGmFmDdHGHDFBJ?P<P7M7G9C7B5@7?76/ X8X5T6S6W;X: `?^>\\?\\GaIaA NIOEO@LBKHJO',
};
/**
 * Turns one ring into a closed piece of SVG path. The start is absolute and the rest are steps
 * from point to point, so the rings of a sign can be joined without regard to where the one before
 * ended. It is handed straight to map, which also passes an index and the array; a second
 * parameter added here would receive that index. The path sets no fill rule: by SVG's default,
 * overlapping rings that run the same way merge, while one running the opposite way inside another
 * cuts a hole, so keep the direction of the points when editing.
 */
const ring = (text: string) => {
  // Holds the previous point. It starts afresh for a ring, and it may be overwritten only after
  // the step has been worked out, otherwise the steps would all be 0 0. The first point is stored
  // as well, since the second one is measured from it.
  let [a, b] = [0, 0];
  // The first point gets M, the second gets l, and later ones just a space, because SVG repeats
  // the l for further pairs. The closing replace drops the space before a minus, which already
  // parts two numbers. For K<L;P>QB the points are 40,25 then 41,24 then 45,27 then 46,31, and the
  // result is M40 25l1-1 4 3 1 4z. The pattern takes two characters at a time, so a leftover
  // single one at the end is dropped without an error.
  return `${[...text.matchAll(/../g)]
    .map(([p], i) => {
      const [x, y] = [p.charCodeAt(0) - 35, p.charCodeAt(1) - 35],
        step = i ? [x - a, y - b] : [x, y];
      [a, b] = [x, y];
      return (i ? (i > 1 ? ' ' : 'l') : 'M') + step.join(' ');
    })
    .join('')
    .replace(/ -/g, '-')}z`;
};
/** The outline of a sign on a field of 88, or nothing if the table lacks it. */
export const letter = (sign: string) => letters[sign]?.split(' ').map(ring).join('');
/** A row of signs around 0,0; those that the table lacks are set in the brush font. */
export const row = (text: string, size: number, gap = 1, down = false) =>
  [...text]
    .map((sign, i, all) => {
      // The distance of the sign's middle from the middle of the row, so that the whole row is
      // centred on 0,0 for odd and even counts alike. With size 76 and gap 0.9 the step is 68.4:
      // two signs stand at -34.2 and 34.2, three at -68.4, 0 and 68.4. A gap below 1 lets
      // neighbouring fields overlap. Spreading the text splits it by code points, so a sign
      // outside the basic plane counts once. With down set, the same distance goes to y and the
      // signs stand in a column.
      const k = (i - (all.length - 1) / 2) * size * gap,
        [x, y] = down ? [0, k] : [k, 0],
        d = letter(sign);
      // An outline is drawn on a field whose corner is 0,0, so it is moved back by half the size
      // and then scaled from 88 to the size: at 76 it gets scale(0.86) and is 75.68 wide. Rounding
      // to two decimals shifts the far edge by at most 0.44. A font sign is centred across by
      // text-anchor, but its y is the baseline, so 0.36 of the size is added to bring the body to
      // the middle: 27.36 at size 76. Neither form sets fill or stroke, so both take their paint
      // from the group around them.
      return d
        ? `<path transform="translate(${r1(x - size / 2)} ${r1(y - size * 0.5)}) scale(${(size / 88).toFixed(2)})" d="${d}"/>`
        : `<text x="${r1(x)}" y="${r1(y + size * 0.36)}" font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle">${sign}</text>`;
    })
    .join('');
/**
 * Paints the stroke first and the fill over it, so the inner half of the stroke is hidden and thin
 * brush lines are not eaten away: a width of 4 shows 2 outside the shape. The body must leave fill
 * and stroke unset, as row does, because its own settings would win over those of the group.
 * Stroke width follows the scale of an outline: in a row of size 33, scaled by 0.38, that 4 is
 * drawn as about 1.5, while a sign set in the font keeps the full 4.
 */
export const inked = (body: string, color: string, edge: string, width: number) =>
  `<g fill="${color}" stroke="${edge}" stroke-width="${width}" paint-order="stroke" stroke-linejoin="round">${body}</g>`;

/** How brush words look: the fill from top to foot, edge, outer glow, size, how many degrees they rise, how wide the signs stand. */
const brushes: Readonly<Record<BrushName, Brush>> = {
  skill: { fill: ['#fff6c8', '#ffc53a'], edge: '#7a1d10', glow: '#ff8a3c', size: 76, rise: 5, gap: 0.9 },
  word: { fill: ['#fffdf0', '#ffd873'], edge: '#1d4a40', glow: '#6fd0a8', size: 76, rise: 0, gap: 0.96 },
  // On a gold button.
  deed: { fill: ['#5c3510', '#43260b'], edge: '#f7dc9a', glow: '#f7dc9a', size: 76, rise: 0, gap: 0.96 },
  treasure: { fill: ['#fffdf0', '#ffcf5a'], edge: '#5b2412', glow: '#ffb84a', size: 92, rise: 0, gap: 0.94 },
};
/**
 * Builds the parts of a lettering without the SVG around them, so that it can also be set into a
 * larger picture: the width and height it needs, the definitions and a body centred on 0,0. The
 * definitions must land in the same document as the body, which refers to the gradient by id. That
 * id is the stem of two element ids, one ending in f for the gradient and one in w for the word,
 * so it has to be unique among the letterings on one page; otherwise a reference may pick up the
 * word or colours of another.
 */
export const written = (text: string, style: BrushName | Partial<Brush>, id: string) => {
  // The skill brush lies underneath and the chosen style is spread over it, so a partial style
  // names just what differs: a style with size 40 alone keeps the colours, the rise of 5 and the
  // gap of 0.9. A property given as undefined would still overwrite the default. The length covers
  // one full sign plus a step for each further one: two signs at 76 and 0.9 give 76 * 1.9 = 144.4,
  // the same reach that row produces. The count goes by code points here too, and must, or box and
  // row would disagree.
  const {
      fill: [a, b],
      edge,
      glow,
      size,
      rise,
      gap,
    } = { ...brushes.skill, ...(typeof style === 'string' ? brushes[style] : style) },
    n = [...text].length,
    lean = Math.sin((rise * Math.PI) / 180),
    long = size * (1 + (n - 1) * gap);
  // For two signs of the skill brush, w is 144.4 + 26 rounded up to 171, and h is 77.52 + 24 +
  // 12.59 rounded up to 115, where 12.59 is how far the tilted row climbs. Three layers follow in
  // paint order: glow, edge moved down by 2, gradient face. As whole-word layers, one sign's edge
  // cannot cover its neighbour's face. Colours sit outside the group with the id, so the copies
  // can take their own. The gradient counts in the units of a scaled outline, 0 to 88, so flat
  // signs are shaded at the same heights as tall ones.
  return {
    w: Math.ceil(long + 26),
    h: Math.ceil(size * 1.02 + 24 + long * lean),
    defs: `<linearGradient id="${id}f" gradientUnits="userSpaceOnUse" y1="0" y2="88" x2="0"><stop offset=".2" stop-color="${a}"/><stop offset=".85" stop-color="${b}"/></linearGradient>`,
    body: `<g transform="rotate(${-rise})" stroke-linejoin="round"><use href="#${id}w" stroke="${glow}" stroke-opacity=".5" stroke-width="${r1(size / 5)}"/><use href="#${id}w" fill="${edge}" stroke="${edge}" stroke-width="${r1(size / 8)}" y="2"/><g fill="url(#${id}f)"><g id="${id}w">${row(text, size, gap)}</g></g></g>`,
  };
};
/** Brush lettering out of any text: signs of the table as outlines, others in the font Ma Shan Zheng. */
export const lettering = (
  text: string,
  style: BrushName | Partial<Brush> = 'skill',
  id = `l${[...text].map(c => c.codePointAt(0)?.toString(36)).join('')}`,
): string => {
  // If no id is given, it is made from the code points of the text in base 36, so the same text
  // yields the same markup: 七 is 19971, which gives lfer. The style plays no part in that id, so
  // pass one of your own when a page shows the same text in two styles.
  const { w, h, defs, body } = written(text, style, id);
  // The body is centred on 0,0 while the picture starts at its top left corner, so it is moved by
  // half the box: 85.5 and 57.5 for a box of 171 by 115. Both halves come from the rounded sizes,
  // which keeps the margins even.
  return svg(w, h, put(w / 2, h / 2, body), defs);
};
