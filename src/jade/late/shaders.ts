// A stone is drawn in two steps. The painter renders its skin once into two textures wrapped around the rock: colour,
// and surface normals with gloss. Each frame only lights that skin, which costs very little, and calculates jade where
// the skin is gone. There is a program for each thing to draw, because weak GPUs run the whole shader for every pixel,
// even the parts that the pixel doesn't need.

const NOISE = `
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
float h1(vec3 p){p=fract(p*.1031);p+=dot(p,p.zyx+31.32);return fract((p.x+p.y)*p.z);}
vec3 h3(vec3 p){p=fract(p*vec3(.1031,.1030,.0973));p+=dot(p,p.yxz+33.33);return fract((p.xxy+p.yxx)*p.zyx);}
// Value noise with its slope: one call colours and roughens.
vec4 nz(vec3 x){
  vec3 i=floor(x),f=x-i,u=f*f*(3.-2.*f),d=6.*f*(1.-f);
  float a=h1(i),b=h1(i+vec3(1,0,0)),c=h1(i+vec3(0,1,0)),e=h1(i+vec3(1,1,0)),
    g=h1(i+vec3(0,0,1)),k=h1(i+vec3(1,0,1)),l=h1(i+vec3(0,1,1)),m=h1(i+vec3(1,1,1));
  float k1=b-a,k2=c-a,k3=g-a,k4=a-b-c+e,k5=a-c-g+l,k6=a-b-g+k,k7=b+c-a-e+g-k-l+m;
  return vec4(a+k1*u.x+k2*u.y+k3*u.z+k4*u.x*u.y+k5*u.y*u.z+k6*u.z*u.x+k7*u.x*u.y*u.z,
    d*vec3(k1+k4*u.y+k6*u.z+k7*u.y*u.z,k2+k5*u.z+k4*u.x+k7*u.z*u.x,k3+k6*u.x+k5*u.y+k7*u.x*u.y));
}`;

/** Vertex shader of the painter: unwraps the rock's surface onto the flat texture. */
export const PAINTER_VS = `
attribute vec3 aPos,aNormal;attribute vec2 aUv;
varying vec3 vObj,vNrm;varying vec2 vUv;
void main(){vObj=aPos;vNrm=aNormal;vUv=aUv;gl_Position=vec4(aUv*2.-1.,0.,1.);}`;

/**
 * The skin: sand, iron, cracks, moss, python band, pine flower. `uMark` holds the signs: fineness of the sand, amount
 * of pine flower, amount of moss, and whether there is a python band.
 */
export const PAINTER_FS = `${NOISE}
varying vec3 vObj,vNrm;varying vec2 vUv;
uniform vec3 uSkinA,uSkinB;uniform vec4 uMark;uniform float uSeed,uPart;
// A grain of sand: a small ball in its cell, cut by the surface.
vec4 grain(vec3 q,float many){
  vec3 i=floor(q),r=h3(i),f=q-i-.5-(r-.5)*.5;
  float l=length(f),m=smoothstep(.30,.18,l)*step(r.x,many);
  return vec4(f/max(l,.02)*m,m*(.35+.65*r.y));
}
void main(){
  vec3 No=normalize(vNrm),p=vObj+vec3(uSeed,uSeed*1.7,-uSeed);
  vec3 E=normalize(vec3(vObj.z,0.,-vObj.x)+vec3(1e-4)),Nn=cross(No,E);
  vec4 a=nz(p*1.9),b=nz(p*4.9+3.),c=nz(p*13.),d=nz(p*33.),e=nz(p*74.);
  float high=.44*b.x+.28*c.x+.16*d.x+.12*e.x,black=1.-smoothstep(.2,.5,uSkinB.g);
  vec3 k=mix(uSkinA,uSkinB,smoothstep(.28,.72,.5*a.x+.3*b.x+.2*c.x))*(.50+.92*high)*(1.-.36*black);
  // Iron has run over it.
  float iron=smoothstep(.50,.78,1.-a.x+.30*(b.x-.5)+.22*(c.x-.5));
  k=mix(k,mix(vec3(.30,.145,.065),vec3(.56,.33,.15),c.x)*(.55+.75*high),iron*mix(.62,.26,black));
  float vein=abs(.6*a.x+.4*b.x-.5),crack=smoothstep(.007,.0,vein+.012*(d.x-.3))*smoothstep(.52,.70,b.x*.5+c.x*.6);
  k*=1.-.55*crack;
  vec3 bump=b.yzw*.147+c.yzw*.1755+d.yzw*.2046+e.yzw*.222;
  // Sand, coarse and fine, each grain with its own shine.
  float rough=smoothstep(.22,.68,.7*b.x+.3*a.x),calm=1.,moss=0.;
  vec4 s1=grain(p*mix(16.,28.,uMark.x),.75*rough),s2=grain(p*mix(36.,56.,uMark.x)+7.,.35+.65*rough);
  // Moss: flat, black-green, eats the sand.
  if(uMark.z>.01)moss=smoothstep(.60,.69,.62*nz(p*2.3+17.).x+.26*b.x+.12*d.x+.14*uMark.z-.02);
  k=mix(k,mix(vec3(.018,.024,.018),vec3(.07,.09,.05),d.x*c.x*1.5),moss*.93);calm-=moss*.7;
  // The python: a raised band that winds round, scaled.
  if(uMark.w>.01){
    float lon=vUv.x*6.2831853,q=dot(vObj,vec3(.30,.94,.12))-.13*sin(lon*2.+uSeed)-.30*(a.x-.5)+.06,
      band=smoothstep(.155,.105,abs(q))*uMark.w,
      wl=lon*24.+(b.x-.5)*5.+(c.x-.5)*1.6,wq=q*58.+(a.x-.5)*6.+(c.x-.5)*1.6,
      sx=sin(wl+wq),sy=sin(wl-wq),scale=smoothstep(-.25,.7,sx*sy+.5*(d.x-.5));
    k=mix(k,mix(uSkinB*.50,uSkinB*.98+vec3(.0,.035,.01),scale)*(.62+.6*high),band*(.30+.5*b.x));
    bump+=Nn*q*band*1.1-(E*cos(wl+wq)*sy+Nn*sx*cos(wl-wq))*.16*band;
  }
  // Pine flower: green breath on the skin.
  if(uMark.y>.01){
    float pine=smoothstep(.60,.74,.55*nz(p*6.1+41.).x+.45*d.x+.05)*uMark.y;
    k=mix(k,vec3(.16,.40,.17)*(.5+.7*high),pine*.8);
  }
  k*=1.+(s1.w*.36+s2.w*.46-.22)*calm;
  if(uPart<.5){
    // How much of the torch comes back out here.
    float thin=(.42+.5*(1.-b.x)+.55*(1.-c.x))*(1.-.72*crack)*(1.-.80*moss)*(1.-.25*s1.w);
    gl_FragColor=vec4(sqrt(clamp(k*.8,0.,1.)),thin/1.6);
    return;
  }
  vec3 N=No-(bump-No*dot(bump,No))*(1.-.35*moss)+(s1.xyz*.50+s2.xyz*.46)*calm;
  // Crystals flash when the lamp meets them.
  float spark=step(.93,h1(floor(p*mix(34.,52.,uMark.x)+7.)+3.))*s2.w*calm;
  gl_FragColor=vec4(normalize(N)*.5+.5,clamp((.05+.17*black+.12*moss)*(.5+high)+spark*1.25,0.,1.));
}`;

/**
 * Vertex shader for each frame. Lights, camera and up direction are given in the stone's coordinates, so that its
 * pattern, bumps and glow turn with it.
 */
export const _S3D_VS = `
attribute vec3 aPos,aNormal;attribute vec2 aUv;
uniform mat4 uProj,uView,uModel;
varying vec3 vObj,vNrm;varying vec2 vUv;
void main(){vObj=aPos;vNrm=aNormal;vUv=aUv;gl_Position=uProj*(uView*(uModel*vec4(aPos,1.)));}`;

const COMMON = `${NOISE}
varying vec3 vObj,vNrm;varying vec2 vUv;
uniform vec3 uCam,uLightDir,uLightPos,uUp;uniform float uAmbient,uLightOn,uWater,uSpring,uShade,uSeed;
uniform vec3 uLightColor,uJade,uSkinA,uSkinB;uniform vec4 uClip;
uniform sampler2D uMask,uSkin,uGrain;
vec3 film(vec3 c){return min(c,.62)+.38*(1.-exp(-max(c-.62,0.)/.55));}

`;

const MEAT = `
// Jade seen from its polished face: light enters, wanders, and comes back coloured, or dies.
// deep: how much stone lies behind this point, from 0 to 1.
vec3 meat(vec3 p,vec3 N,vec3 V,vec3 L,float sharp,float deep){
  float w=uWater,nl=dot(N,L),nv=max(0.,dot(N,V));
  float lush=smoothstep(.0,.05,uJade.g-uJade.b)*smoothstep(.1,.26,uJade.g-uJade.r);
  float milk=smoothstep(.45,.9,min(uJade.r,uJade.b));
  // Clear jade without a colour is water.
  float pure=smoothstep(.5,.6,w)*smoothstep(.3,.15,max(uJade.r,max(uJade.g,uJade.b))-min(uJade.r,min(uJade.g,uJade.b)));
  vec3 R=refract(-V,N,.62),s=vec3(uSeed),y=p+.12*p.yzx;
  // Three depths: the deeper ones shift as the stone turns.
  float n0=nz(y*2.3+R*.9*w+s).x,n1=nz(y*vec3(5.2,7.4,5.2)+R*1.3*w+n0*1.6+s).x,
    n2=nz(y*vec3(14.,19.,14.)+R*.8*w+n1*2.+s).x,n3=nz(p*25.+n2+s).x;
  float root=smoothstep(.32,.69,n0*.52+n1*.33+n2*.15);
  vec3 leaf=mix(uJade,vec3(.015,.43,.135)*(.5+.7*uJade.g),lush*.94),pale=mix(uJade,vec3(.52,.88,.58),.88*lush);
  // Spring with colour: green runs through violet.
  leaf=mix(leaf,vec3(.05,.46,.16),uSpring);lush=max(lush,uSpring*.9);
  vec3 body=mix(pale,leaf,root*(.30+.70*lush));
  // Darker green drifts in the ice.
  float wisp=smoothstep(.50,.80,n2*.55+(1.-n1)*.45)*root;
  body=mix(body,leaf*.55,wisp*.55*lush);
  float cotton=smoothstep(.50,.80,n1*.40+n2*.45+n3*.15)*(1.-.62*w);
  body=mix(body,mix(vec3(.90,.91,.86),uJade,.25)*(.45+.5*uJade.g),cotton*(.5-.18*lush)*(1.-pure));
  if(pure>0.){
    // It darkens with every inch, its cotton hangs in threads, and its rim holds the light.
    float thread=smoothstep(.16,.0,abs(n1-.5))*smoothstep(.45,.8,n2)+smoothstep(.55,.85,n2*.7+n3*.3);
    body=mix(body,uJade*mix(1.25,.62,smoothstep(.0,1.,deep+.6*(n0-.5)))+thread*.13,pure);
  }
  // Poor jade shows its crystals and its dirt.
  float poor=(1.-w)*(1.-w);
  body*=1.-poor*(.62*(n3-.35)+.42*(n2-.4));
  body=mix(body,vec3(.34,.24,.13),smoothstep(.30,1.,n1*.7+n0*.4)*poor*smoothstep(.3,.0,w)*.9);
  body*=(1.+(n3-.5)*.20*(1.-.5*w))*mix(1.,.58,w)*mix(1.,.80,milk*w);
  float wrap=.6*w;
  vec3 c=body*(uAmbient*(.45+.5*(1.-sharp))+.92*max(0.,(nl+wrap)/(1.+wrap)));
  // The light that stayed inside.
  vec3 glow=mix(leaf*1.5,pale,.30+.45*(1.-root));
  c+=mix(glow,glow*(1.3-.7*deep),pure)*w*(.20+.34*pow(1.-nv,1.5)+.16*(1.-sharp))*(.15+2.4*n0*n1)*(1.-.5*wisp);
  float d=length(uLightPos-p),far=mix(.05,.60,w*w*.4+w*.6);
  vec3 warm=mix(vec3(.95,.52,.20),mix(glow*1.25,vec3(.84,1.,.80),exp(-d*6.)*.95),smoothstep(.15,.5,w));
  c+=uLightOn*warm*uLightColor*exp(-d/far)*(.34+1.25*w)*mix(1.,.42,milk)*(.10+1.15*n1+.45*n2);
  float nh=max(0.,dot(N,normalize(L+V)));
  c+=vec3(1.,.95,.84)*(pow(nh,mix(34.,320.,sharp))*(.3+1.4*w)*sharp*sharp+pow(nh,16.)*.13*(.3+w)*sharp);
  return c+vec3(.62,.66,.68)*(.025+.6*pow(1.-nv,4.))*(.3+.7*w);
}`;

// A cut face: the point where the line of sight meets the plane of the blade. Its cracks are the same in both halves:
// a thin one that ends on the way, or a wide one from edge to edge with side cracks.
const FACE = `
uniform float uCrack;
float jag(float x,float k){float i=floor(x);return mix(h1(vec3(i,k,uSeed)),h1(vec3(i+1.,k,uSeed)),x-i)-.5;}
float path(float t,float k){return .34*jag(t*1.7+k,k)+.16*jag(t*5.3,k+1.)+.06*jag(t*17.,k+2.);}
// How dark it is this far from the middle of a line, and how far rust has crept into the jade.
vec2 line(float d,float wide){d=abs(d);return vec2(smoothstep(wide,wide*.3,d),exp(-d/(wide*2.6+.001)));}
vec2 rift(vec3 p){
  if(uCrack<.5)return vec2(0.);
  float a=.35+.5*h1(vec3(uSeed,3.,7.)),c=cos(a),s=sin(a);
  vec2 q=vec2(c*p.z-s*p.y,s*p.z+c*p.y);
  float rough=.5+jag(q.y*9.,9.),way=q.x-path(q.y,1.);
  if(uCrack<1.5){
    float thin=smoothstep(-.5,.35,q.y);
    return line(way,.012*(.6+.5*rough)*thin+.0004)*vec2(.8,.7)*thin;
  }
  vec2 r=line(way,.012+.026*rough*rough);
  for(int i=0;i<3;i++){
    float f=float(i),t=q.y+.6-.42*f,own=h1(vec3(f,uSeed,2.)),left=clamp(1.-t/(.4+.4*own),0.,1.);
    float off=way-(mod(f,2.)*2.-1.)*t*(.5+.5*own)-.16*(jag(t*6.,f+4.)-jag(0.,f+4.));
    r=max(r,line(off,.015*left+.0004)*step(0.,t)*left);
  }
  return r;
}
void clip(){if(dot(vObj,uClip.xyz)>uClip.w+.001)discard;}
vec3 onBlade(){vec3 n=uClip.xyz,q=vObj-uCam;return uCam+q*(dot(n,-uCam)/dot(n,q));}`;

/** Jade on a cut face, with the traces of the saw. */
export const JADE_FS = `${COMMON}${MEAT}${FACE}
void main(){
  clip();
  vec3 n=uClip.xyz,p=onBlade(),V=normalize(uCam-p),L=normalize(uLightDir);
  vec4 b=nz(p*5.+uSeed);
  vec2 o=p.zy-vec2(.4,2.6);
  vec3 saw=vec3(0.,o.yx)/length(o)*sin(length(o)*84.+3.*b.x)*.011*(.2+b.x);
  vec2 r=rift(p);
  vec3 c=meat(p,normalize(n+saw+(b.yzw-n*dot(b.yzw,n))*.016),V,L,.3,smoothstep(.0,.9,length(vObj-p)));
  c=mix(c*mix(vec3(1.),vec3(.62,.50,.36),r.y*.8),vec3(.035,.026,.018),r.x*.94);
  gl_FragColor=vec4(film(c),1.);
}`;

/** The layers around the jade on a cut face: `uShade` is 1 for the mist under the rind, 2 for the rind itself. */
export const RIND_FS = `${COMMON}${FACE}
void main(){
  clip();
  vec3 p=onBlade();
  float nl=max(0.,dot(uClip.xyz,normalize(uLightDir))),g=nz(p*10.+uSeed).x,whole=1.-.9*rift(p).x;
  if(uShade>1.5){
    vec3 k=mix(uSkinA*.8,mix(uSkinB,vec3(.86,.74,.52),.5),g)*(.6+.6*nz(p*30.).x);
    gl_FragColor=vec4(k*(uAmbient*.6+.85*nl)*whole,1.);
    return;
  }
  vec3 k=mix(mix(vec3(.78,.70,.50),vec3(.90,.90,.80),uWater),uJade,.25+.35*g);
  gl_FragColor=vec4(film(k*(uAmbient*.5+.8*nl)*(.75+.4*g))*whole,1.);
}`;

/** The shadow on the cloth. */
export const SHADOW_FS = `${COMMON}
void main(){float t=clamp(1.-2.*distance(vUv,vec2(.5)),0.,1.);gl_FragColor=vec4(0.,0.,0.,.88*t*t*(3.-2.*t));}`;

const SKIN = `
void main(){
#ifdef HALF
  if(dot(vObj,uClip.xyz)>uClip.w+.001)discard;
#endif
  vec3 L=normalize(uLightDir);
  vec4 A=texture2D(uSkin,vUv),B=texture2D(uGrain,vUv);
  vec3 k=A.rgb*A.rgb*1.25,No=normalize(vNrm),N=normalize(B.rgb*2.-1.),V=normalize(uCam-vObj),lip=vec3(0.);
  float thin=A.a*1.6,wet=0.,black=1.-smoothstep(.2,.5,uSkinB.g);

#ifdef WORKED
  {
    // How much skin is left here, softly, and which way it slopes.
    vec2 px=vec2(1.5/190.,1.5/150.),sl=vec2(0.);float m=0.;
    for(int i=-1;i<2;i++)for(int j=-1;j<2;j++){
      float t=texture2D(uMask,vUv+vec2(float(i),float(j))*px).r;
      m+=t/9.;sl+=vec2(float(i),float(j))*t/6.;
    }
    if(m<.99){
      vec3 p=vObj+vec3(uSeed,uSeed*1.7,-uSeed);
      float edge=m<.01?0.:m+(nz(p*13.).x-.5)*.34+(nz(p*33.).x-.5)*.16;
      vec3 E=normalize(vec3(vObj.z,0.,-vObj.x)+vec3(1e-4));
      lip=E*sl.x+cross(No,E)*sl.y;
      if(edge<.5){
        N=normalize(No-lip*.55);
        vec3 c=meat(vObj,N,V,L,1.,smoothstep(.45,.0,edge)*smoothstep(.45,1.,dot(No,V)));
        float off=1.-dot(normalize(vObj+lip*.1),normalize(L+V));
        c+=vec3(1.,.95,.84)*(exp(-off*1500.)*.95+exp(-off*95.)*.20)*(.25+uWater);
        c*=mix(.62,1.,smoothstep(.46,.05,edge));
        vec3 rind=vec3(.93,.88,.72)*(uAmbient*.5+.8*max(0.,dot(N,L)))+uJade*uWater*.25;
        gl_FragColor=vec4(film(mix(c,rind,smoothstep(.26,.5,edge)*.55)),1.);
        return;
      }
      // The rim is still wet from the wheel.
      wet=smoothstep(1.,.55,edge);k*=1.-.45*wet;N=normalize(N-lip*1.1);
    }
  }
#endif

  float up=.5+.5*dot(No,uUp),nl=max(0.,dot(N,L)),nv=max(0.,dot(No,V)),nh=max(0.,dot(N,normalize(L+V)));
  float sun=nl*smoothstep(-.15,.35,dot(No,L)),open=max(.45,1.345-.61*thin);
  vec3 c=k*(uAmbient*mix(vec3(.34,.24,.18),vec3(.74,.74,.78),up)*open+vec3(1.42,1.24,.98)*sun);
  c+=vec3(1.,.94,.82)*(pow(nh,10.)*B.a+pow(nh,48.)*(.9*wet+.05+.16*black));
  float rim=1.-nv;rim*=rim*rim;
  c+=k*rim*vec3(.46,.58,.75)*smoothstep(-.2,.6,up)+rim*vec3(.045,.042,.035);

#ifdef WORKED
  // The torch, pressed to the skin: it lights the rind, and goes in.
  if(uLightOn>.0){
    vec3 T=uLightPos-vObj;float d=length(T),w=uWater;
    c+=k*uLightColor*uLightOn*max(0.,dot(N,T/d))*1.5/(1.+26.*d*d);
    float t=exp(-max(0.,d-.08)/mix(.11,.36,w*w*.4+w*.6));
    float lush=smoothstep(.0,.05,uJade.g-uJade.b)*smoothstep(.1,.26,uJade.g-uJade.r);
    vec3 deep=mix(uJade*uJade,vec3(.02,.62,.20),.35+.6*lush),hot=mix(vec3(1.,.86,.58),vec3(.86,1.,.80),w);
    vec3 g=mix(mix(vec3(.72,.27,.07),deep,smoothstep(.2,.5,w)),hot,smoothstep(.30,.0,d)*.9);
    c=mix(c,c*.75+g*(.5+1.15*w),clamp(t*thin*1.15,0.,1.)*uLightOn);
    c+=g*t*t*thin*(.25+.75*w)*uLightOn;
  }
#endif
  gl_FragColor=vec4(film(c),smoothstep(.0,.15,nv));
}`;

/** Skin without any work on it, as on the stall. */
export const COVERED_FS = COMMON + SKIN;

/** Skin with torch light, wiped places and windows. */
export const _S3D_FS = `#define WORKED\n${COMMON}${MEAT}${SKIN}`;

/** The same for one half of a cut stone. */
export const HALF_FS = `#define WORKED\n#define HALF\n${COMMON}${MEAT}${SKIN}`;
